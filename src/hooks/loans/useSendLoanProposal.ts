import { type Partner, PROPOSAL, refiClient, type RefiDTO, type RefiEligibility } from '@/api/loans/refi';
import { queryClient, renew } from '@/api/queryClient';
import { NotKnownYet } from '@/api/sendOrFind';
import { sendProposal } from '@/api/sendProposal';
import { findMissing } from '@/platform/needs';

import { noneWhere } from '../query/noneWhere';
import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { NOTHING, setUseRefi } from './useRefi';

/** By these a loan has ended. Until then nobody gets another from the same lender. */
const ENDED = ['NEGADO', 'CONCLUIDO', 'EXPIRADO'];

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

  const tellAll = async () => {
    const fetchAnew = { queryKey, queryFn: () => refiClient.fetchRefiEligibility(phone, id), staleTime: 0 };
    const now = await queryClient
      .fetchQuery(fetchAnew)
      .catch(() => queryClient.getQueryData<RefiEligibility>(queryKey));
    setAsCustomer({ ...now?.partners, [partner]: { eligible: false, visible: false } });
    void renew(['creditas']);
  };

  return async <Answer extends object>(send: () => Promise<Answer>) => {
    /** As the loan service told it last. */
    let proposal: RefiDTO | null | undefined;
    const list = async () => {
      proposal = await refiClient.getProposalByPhone(phone).catch(noneWhere(['creditas', phone], NOTHING));
      return proposal?.partner === partner ? [{ id: proposal.id ?? proposal.createdAt }] : [];
    };
    const sendFirst = async () =>
      proposal?.partner === partner && !ENDED.includes(proposal.status) ? (proposal as object as Answer) : send();

    try {
      const made = (await sendProposal(partner, sendFirst, list)) ?? (proposal as object as Answer);
      await tellAll();
      if (!findMissing(made, PROPOSAL)) setUseRefi(phone, made as object as RefiDTO);
      return made;
    } catch (error) {
      // It may still turn up among the person's orders.
      if (error instanceof NotKnownYet) {
        setAsCustomer(queryClient.getQueryData<RefiEligibility>(queryKey)?.partners);
        void renew(['creditas']);
      }
      throw error;
    }
  };
};
