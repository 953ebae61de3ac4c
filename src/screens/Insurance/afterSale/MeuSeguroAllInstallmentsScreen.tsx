import { type ComponentProps, useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { InsuranceInstallment } from '@/api/insurance/insurance';
import { Loading } from '@/components/feedback/Loading';
import { TryAgain } from '@/components/feedback/TryAgain';
import { openOutside } from '@/components/help/openOutside';
import { Box, colors, Icons, Row, Separator, Tip, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useMeuSeguro } from '@/hooks/insurance/useInsurancesSuhai';
import { useInsuranceInstallments } from '@/hooks/insurance/usePolicy';

import { InsurancePage } from './InsurancePage';
import { NOT_INSURED } from './MeuSeguroSuhaiScreen';

/** Every boleto of the current vehicle's insurance. */
export const MeuSeguroAllInstallmentsScreen = () => {
  useEffect(() => sendEvent('SUHAI_VISUALIZOU_TELA_DE_BOLETOS'), []);
  return (
    <InsurancePage headerTitle="Todos os boletos" insurance={useMeuSeguro()} missing={NOT_INSURED}>
      {({ id }) => <Installments insuranceId={id} />}
    </InsurancePage>
  );
};

const Installments = ({ insuranceId }: { insuranceId?: number }) => {
  const { data, isLoading, isError, isFetching, refetch } = useInsuranceInstallments(insuranceId);
  if (isLoading) return <Loading label="Carregando os boletos" />;
  const shown = data?.filter(({ status }) => status) ?? [];
  const problem = isError ? (data ? OUTDATED : FAILED) : shown.length === 0 && NONE;
  return (
    <Box flexGrow={1} p="16px" bg={colors.neutral_white}>
      {problem && <TryAgain text={problem} onPress={refetch} isTrying={isFetching} />}
      {shown.map((installment, place) => (
        <Installment key={installment.id ?? place} {...installment} />
      ))}
    </Box>
  );
};

const FAILED = 'Não conseguimos carregar os boletos. Confira sua conexão e tente de novo.';
const OUTDATED = 'Não conseguimos atualizar os boletos. Eles podem ter mudado.';
const NONE = 'Ainda não há boletos para este seguro.';

const Installment = ({ dueDate, status, link }: InsuranceInstallment) => {
  const navigateToPdf = () => {
    sendEvent('SUHAI_CLICOU_VISUALIZAR_BOLETO', { status_boleto: status });
    openOutside(link);
  };
  return (
    <>
      <TouchArea role="link" onPress={link ? navigateToPdf : undefined}>
        <Row alignItems="center" py="16px" style={{ gap: 16 }}>
          <Row flex={1} alignItems="center" justifyContent="space-between" flexWrap="wrap" style={{ gap: 8 }}>
            <Typography type="body2">{dueDate}</Typography>
            <Tip {...(TIPS[status ?? ''] ?? { type: 'INFO', text: 'Em aberto' })} />
          </Row>
          <Box w={24}>{link && <Icons icon="DirecaoDir" fill={colors.neutral_darkest} />}</Box>
        </Row>
      </TouchArea>
      <Separator />
    </>
  );
};

const TIPS: Record<string, ComponentProps<typeof Tip> | undefined> = {
  Pago: { type: 'SUCCESS', text: 'Pago' },
  Atrasado: { type: 'ERROR', text: 'Atrasado' },
  Cancelado: { type: 'ERROR', text: 'Cancelado' },
};
