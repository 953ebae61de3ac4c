import { type Partner, refiClient, type RefiEligibility } from '@/api/loans/refi';
import { queryClient, renew } from '@/api/queryClient';
import { sendProposal } from '@/api/sendProposal';
import { httpStatus } from '@/platform/http';

import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';

/**
 * Sends a lender the person's proposal, and never twice. It ends like `sendProposal`: with the answer, without one where
 * only the proposal itself was found, else with a refusal, a failure or `NotKnownYet`.
 */
export const useSendLoanProposal = (partner: Partner) => {
  const { phone = '' } = useUser().data.user;
  const { id } = useVehicle().data;

  const list = async () => {
    try {
      const proposal = await refiClient.getProposalByPhone(phone);
      return proposal.partner === partner ? [{ id: proposal.id ?? proposal.createdAt }] : [];
    } catch (error) {
      if (httpStatus(error) !== 404) throw error;
      return [];
    }
  };

  return async <Answer extends object>(send: () => Promise<Answer>) => {
    const answer = await sendProposal(partner, send, list);
    const queryKey = ['EligibilityRefi', phone, id] as const;
    const fetchAnew = { queryKey, queryFn: () => refiClient.fetchRefiEligibility(phone, id), staleTime: 0 };
    const now = await queryClient
      .fetchQuery(fetchAnew)
      .catch(() => queryClient.getQueryData<RefiEligibility>(queryKey));
    // Until it says that the person has a loan, nobody asks for the proposal.
    queryClient.setQueryData<RefiEligibility>(queryKey, {
      isCustomer: true,
      partners: { ...now?.partners, [partner]: { eligible: false, visible: false } },
    });
    void renew(['creditas']);
    return answer;
  };
};
