import { useQuery } from '@tanstack/react-query';

import { insuranceClient } from '@/api/insurance/insurance';
import { Loading } from '@/components/feedback/Loading';
import { TryAgain } from '@/components/feedback/TryAgain';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { PdfScreen } from '@/components/pdf/PdfScreen';

export const GeneralConditionsPdfView = () => <Conditions kind="general" title="Condições gerais do seguro" />;

export const Conditions24hPdfView = () => <Conditions kind="assist" title="Condições da assistência 24h" />;

type ConditionsProps = { kind: 'general' | 'assist'; title: string };

/** The service sends the conditions only to signed-in people, so a browser can't open them by their address. */
const Conditions = ({ kind, title }: ConditionsProps) => {
  const { data, isLoading, refetch } = useQuery({
    queryKey: ['insuranceConditions', kind],
    queryFn: () => insuranceClient.getConditions(kind),
    retryOnMount: true,
  });
  if (data) return <PdfScreen title={title} source={data} />;
  return (
    <ServicesLayout headerTitle={title} customIcon="Fechar">
      {isLoading ? (
        <Loading label="Carregando o documento" />
      ) : (
        <TryAgain text="Não conseguimos abrir o documento. Confira sua conexão e tente de novo." onPress={refetch} />
      )}
    </ServicesLayout>
  );
};
