import { useMutation } from '@tanstack/react-query';

import { sendEvent } from '@/analytics/analytics';
import { insuranceClient, type InsuranceOrder } from '@/api/insurance/insurance';
import { changeOrFind } from '@/api/sendOrFind';
import { invalidateGetAllInsurancesSuhai, useInsurancesSuhai } from '@/hooks/insurance/useInsurancesSuhai';

/** The order has changed since the person saw it. */
export class ChangedMeanwhile extends Error {}

/** Refuses the insurer's other terms. That ends the order. */
export const useMutationRefuseProposalSuhai = (shown: InsuranceOrder) => {
  const { refetch } = useInsurancesSuhai();

  const look = async () => {
    const { data } = await refetch({ throwOnError: true });
    return data?.find(({ id }) => id === shown.id);
  };

  return useMutation({
    // A second press waits for the first one, and then sees its result.
    scope: { id: 'refuseProposalSuhai' },
    mutationFn: async () => {
      sendEvent('SUHAI_CLICOU_REJEITAR_RECUSA_REAVALLIAVEL');
      const now = await look();
      if (now?.pendency !== shown.pendency || now?.percentageCoverage !== shown.percentageCoverage) {
        throw new ChangedMeanwhile();
      }
      await changeOrFind<unknown>(
        () => insuranceClient.refuseProposalSuhai(shown.id!),
        async () => ((await look())?.status === 'NEGADO' ? true : undefined),
      );
      await invalidateGetAllInsurancesSuhai();
    },
  });
};
