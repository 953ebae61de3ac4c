import { askForLoans, LOAN, toListedLoan } from '@/api/loans/listedLoan';
import type { RefiDTO, RefiEligibility } from '@/api/loans/refi';
import { queryClient, renew } from '@/api/queryClient';
import { NotKnownYet } from '@/api/sendOrFind';
import { OtherProposal, type Proposal, sendProposal } from '@/api/sendProposal';
import { httpStatus } from '@/platform/http';

import { useUser } from '../user/useUser';
import { useVehicle } from '../vehicle/useVehicle';
import { goesOn, setUseRefi, withdrawLoanOffers } from './useRefi';

/**
 * Sends the person's proposal to a lender, but never while they have another loan. It ends like `sendProposal`: with
 * the answer, or with an error (a refusal, a failure, `OtherProposal`, `NotKnownYet`). If the answer got lost, it gives
 * the loan from the list.
 */
export const useSendLoanProposal = () => {
  const { phone = '' } = useUser().data.user;
  const { id } = useVehicle().data;
  const queryKey = ['EligibilityRefi', phone, id] as const;

  return async <Answer extends object>(proposal: Proposal<Answer>) => {
    let loan: RefiDTO | undefined;
    const list = async () => {
      const loans = await askForLoans(phone, id);
      loan = loans?.[0];
      return loans?.map(toListedLoan);
    };
    const read = (answer: Answer) => toListedLoan(answer as object as RefiDTO);

    try {
      const made = (await sendProposal({ ...proposal, scope: LOAN, read, list })) ?? (loan as object as Answer);
      // Some answers say hardly more than yes.
      const { terms } = proposal;
      const sent = { ...terms, amount: [terms.amount].flat()[0], status: 'NOVO', createdAt: new Date().toISOString() };
      const record = { ...sent, ...made } as object as RefiDTO;
      setUseRefi(phone, record);
      if (goesOn(record)) withdrawLoanOffers(phone);
      void renew(['creditas']);
      return made;
    } catch (error) {
      // The proposal is in the list of orders, or may still appear there.
      if (error instanceof NotKnownYet || error instanceof OtherProposal) {
        // The app only asks for the loan if the eligibility says that the person has one.
        queryClient.setQueryData<RefiEligibility>(queryKey, (eligibility) => ({ ...eligibility, isCustomer: true }));
        void renew(['creditas']);
      }
      // If the person goes back to choose again, they see the current offers.
      if (httpStatus(error) === 400) for (const key of ['SimulationV3', 'BvSimulation'] as const) void renew([key]);
      throw error;
    } finally {
      void renew(['openProposals']);
    }
  };
};
