import type { LastPolicy } from '@/api/insurance/insurance';
import { Box, Disclaimer, Separator, Tip } from '@/design-system';

type PolicyBadgeProps = {
  policy?: LastPolicy | null;
  /** Also shows the status if everything is fine. */
  shouldShowAtivo?: boolean;
};

/** The status of a policy, under a line. */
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

/** Tells the person what to do about a policy that doesn't protect them. */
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
