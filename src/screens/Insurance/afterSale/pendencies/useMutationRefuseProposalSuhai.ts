import { useMutation } from '@tanstack/react-query';

import { sendEvent } from '@/analytics/analytics';
import { insuranceClient, type InsuranceOrder } from '@/api/insurance/insurance';
import { sendOrFind } from '@/api/sendOrFind';
import { invalidateGetAllInsurancesSuhai, useInsurancesSuhai } from '@/hooks/insurance/useInsurancesSuhai';

/** The order isn't any more what the person saw when they pressed. */
export class ChangedMeanwhile extends Error {}

/** Takes none of the other terms that an insurer offers, which ends the order. */
export const useMutationRefuseProposalSuhai = (shown: InsuranceOrder) => {
  const { refetch } = useInsurancesSuhai();

  const look = async () => {
    const { data } = await refetch({ throwOnError: true });
    return data?.find(({ id }) => id === shown.id);
  };

  return useMutation({
    // A second press finds what the first has done.
    scope: { id: 'refuseProposalSuhai' },
    mutationFn: async () => {
      sendEvent('SUHAI_CLICOU_REJEITAR_RECUSA_REAVALLIAVEL');
      const now = await look();
      if (now?.pendency !== shown.pendency || now?.percentageCoverage !== shown.percentageCoverage) {
        throw new ChangedMeanwhile();
      }
      await sendOrFind<unknown>(
        () => insuranceClient.refuseProposalSuhai(shown.id!),
        async () => ((await look())?.status === 'NEGADO' ? true : undefined),
      );
      await invalidateGetAllInsurancesSuhai();
    },
  });
};
