import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';

import { quotationClient } from '@/api/insurance/quotations';
import { Loading } from '@/components/feedback/Loading';
import { TryAgain } from '@/components/feedback/TryAgain';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { PdfScreen } from '@/components/pdf/PdfScreen';
import type { SuhaiStackParams } from '@/navigation/routes';

const toSource = (base64?: string) => (base64 ? `data:application/pdf;base64,${base64}` : '');

type ConditionsProps = { kind: 'general' | 'assist'; title: string };

/** The service gives its conditions to people who are signed in alone: a PDF view can't fetch them by itself. */
const Conditions = ({ kind, title }: ConditionsProps) => {
  const { data, isFetching, refetch } = useQuery({
    queryKey: ['insuranceConditions', kind],
    queryFn: () => quotationClient.getConditions(kind),
  });
  if (data) return <PdfScreen source={toSource(data)} title={title} />;
  return (
    <ServicesLayout headerTitle={title}>
      {isFetching ? (
        <Loading label="Carregando o documento" />
      ) : (
        <TryAgain text="Não conseguimos abrir o documento." onPress={() => void refetch()} />
      )}
    </ServicesLayout>
  );
};

const GeneralConditionsPdfView = () => <Conditions kind="general" title="Condições gerais do seguro" />;

const Conditions24hPdfView = () => <Conditions kind="assist" title="Condições da assistência 24h" />;

/** The proposal, as it came with the purchase. */
const SuccessPdfSuhai = () => {
  const { params } = useRoute<RouteProp<SuhaiStackParams, 'SuccessPdfSuhai'>>();
  return <PdfScreen source={toSource(params?.pdf)} title="Proposta Suhai" />;
};

/** Their steps in the stack of Suhai. */
export const suhaiDocuments = { GeneralConditionsPdfView, Conditions24hPdfView, SuccessPdfSuhai };
