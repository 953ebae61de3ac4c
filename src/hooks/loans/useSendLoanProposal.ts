import { type Partner, PROPOSAL, refiClient, type RefiDTO, type RefiEligibility } from '@/api/loans/refi';
import { queryClient, renew } from '@/api/queryClient';
import { NotKnownYet } from '@/api/sendOrFind';
import { sendProposal } from '@/api/sendProposal';
import { httpStatus } from '@/platform/http';
import { findMissing } from '@/platform/needs';

import { noneWhere } from '../query/noneWhere';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { ENDED, NOTHING, setUseRefi } from './useRefi';

/**
 * Sends a lender the person's proposal, and never twice. It ends like `sendProposal`: with the answer, else with a refusal, a
 * failure or `NotKnownYet`. The proposal itself takes the place of an answer that got lost, and is sent no more where it is
 * there already, as for who pressed in another window, too.
 */
export const useSendLoanProposal = (partner: Partner) => {
  const { phone = '' } = useUser().data.user;
  const { id } = useVehicle().data;
  const queryKey = ['EligibilityRefi', phone, id] as const;

  /** Until the eligibility says that the person has a loan, nobody asks for the proposal. */
  const setAsCustomer = (partners: RefiEligibility['partners']) =>
    queryClient.setQueryData<RefiEligibility>(queryKey, { isCustomer: true, partners });

  const withdrawOffer = (eligibility?: RefiEligibility) =>
    setAsCustomer({ ...eligibility?.partners, [partner]: { eligible: false, visible: false } });

  /** What the loan service says of the other lenders nobody waits for. */
  const tellAll = () => {
    withdrawOffer(queryClient.getQueryData<RefiEligibility>(queryKey));
    const fetchAnew = { queryKey, queryFn: () => refiClient.fetchRefiEligibility(phone, id), staleTime: 0 };
    queryClient.fetchQuery(fetchAnew).then(withdrawOffer, () => undefined);
    void renew(['creditas']);
  };

  return async <Answer extends object>(send: () => Promise<Answer>) => {
    /** As the loan service told it last. */
    let proposal: RefiDTO | null | undefined;
    const list = async () => {
      proposal = await refiClient.getProposalByPhone(phone).catch(noneWhere(['creditas', phone], NOTHING));
      if (proposal?.partner !== partner) return [];
      return [{ id: proposal.id ?? proposal.createdAt, hasEnded: ENDED.includes(proposal.status) }];
    };
    const sendFirst = async () =>
      proposal?.partner === partner && !ENDED.includes(proposal.status) ? (proposal as object as Answer) : send();

    try {
      const made = (await sendProposal(partner, sendFirst, list)) ?? (proposal as object as Answer);
      tellAll();
      if (!findMissing(made, PROPOSAL)) setUseRefi(phone, made as object as RefiDTO);
      return made;
    } catch (error) {
      // It may still turn up among the person's orders.
      if (error instanceof NotKnownYet) {
        setAsCustomer(queryClient.getQueryData<RefiEligibility>(queryKey)?.partners);
        void renew(['creditas']);
      }
      // Who goes back to choose again finds the offers that there are.
      if (httpStatus(error) === 400) for (const key of ['SimulationV3', 'BvSimulation'] as const) void renew([key]);
      throw error;
    }
  };
};
