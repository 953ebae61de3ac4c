import type { LastPolicy } from '@/api/insurance/insurance';
import { Box, Disclaimer, Separator, Tip } from '@/design-system';

type PolicyBadgeProps = {
  policy?: LastPolicy | null;
  /** Also says that all is well. */
  shouldShowAtivo?: boolean;
};

/** How a policy stands, under a line. */
export const MaybeInsurancePolicyBadge = ({ policy, shouldShowAtivo }: PolicyBadgeProps) => {
  const tip = policy && TIPS[policy.status];
  return tip && (tip.type !== 'SUCCESS' || shouldShowAtivo) ? (
    <Box mt="8px" style={{ gap: 8 }}>
      <Separator />
      <Tip {...tip} />
    </Box>
  ) : null;
};

const TIPS: Partial<Record<LastPolicy['status'], { type: 'ERROR' | 'ALERT' | 'SUCCESS'; text: string }>> = {
  CANCELADA: { type: 'ERROR', text: 'Cancelado' },
  SUSPENSA: { type: 'ALERT', text: 'Suspenso' },
  VIGENTE: { type: 'SUCCESS', text: 'Ativo' },
};

/** What to do about a policy that protects nothing. */
export const MaybePolicyDisclaimer = ({ policy }: Pick<PolicyBadgeProps, 'policy'>) => {
  if (policy?.status === 'CANCELADA') return <Disclaimer color="RED" text={CANCELLED} />;
  if (policy?.status !== 'SUSPENSA') return null;
  const until = policy.limitPaymentInCaseSuspension;
  return (
    <Disclaimer
      color="YELLOW"
      text={`Pague os boletos atrasados ${until ? `até ${until} ` : ''}para reativar seu seguro.`}
    />
  );
};

const CANCELLED =
  'Seu seguro foi cancelado por falta de pagamento. Você pode contratar de novo para voltar a proteger seu veículo.';
