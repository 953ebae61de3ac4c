import { lazy, Suspense } from 'react';

import { Unanswered } from '@/components/layout/Unanswered';
import { Box } from '@/design-system';
import { useMeuSeguro } from '@/hooks/insurance/useInsurancesSuhai';
import { usePolicyVehicleIdLast } from '@/hooks/insurance/usePolicy';

const MeuSeguroSuhaiCard = lazy(async () => ({
  default: (await import('./MeuSeguroSuhaiCard')).MeuSeguroSuhaiCard,
}));

/** The insurance of the current vehicle, once it has a policy. */
export const MaybeMeuSeguroCard = () => {
  const insurance = useMeuSeguro();
  const policy = usePolicyVehicleIdLast(insurance.data);
  if (insurance.isLoading || policy.isLoading) return <Unanswered />;
  return policy.data ? (
    <Suspense fallback={<Unanswered />}>
      <Box mb="24px">
        <MeuSeguroSuhaiCard policy={policy.data} />
      </Box>
    </Suspense>
  ) : null;
};
