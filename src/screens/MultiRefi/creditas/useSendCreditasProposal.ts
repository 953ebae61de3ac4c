/*
 * Hands a proposal to `useProposing` and turns its outcome into navigation: a loan that was made
 * opens the screen for its status, a refusal the failure screen. Other outcomes stay with the
 * caller as `state` and `error`.
 */
import { creditasClient, type CreditasLoan, type CreditasProposalInput } from '@/api/loans/creditasClient';
import { loanTerms } from '@/api/loans/listedLoan';
import { getScreenNameAccordingCreditasProposalStatus } from '@/components/orders/openUnifiedOrder';
import { useProposing } from '@/hooks/loans/useProposing';
import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';

/** Sends the proposal, and opens the screen with its status. Only the services stay below that screen. */
export const useSendCreditasProposal = () => {
  const end = useEndOverServices();

  const { state, error, propose } = useProposing<CreditasLoan>('CREDITAS', {
    onMade: (loan) => {
      // Creditas may have decided immediately.
      const screen = getScreenNameAccordingCreditasProposalStatus(loan);
      // A status without a screen of its own falls back to the ongoing one.
      end('RefiServiceStackScreen', { screen: screen ?? 'RefiOngoingSimulationScreen' });
    },
    onRefused: () => end('RefiServiceStackScreen', { screen: 'RefiLoanFailureScreen' }),
  });

  return {
    state,
    error,
    sendProposal: (input: CreditasProposalInput) => {
      const { purpose, borrower, collateral } = input.data;
      // `terms` describe the loan and `answers` the person's data, so corrected answers to the
      // same offer can be told apart. The request is passed as a function because `propose` may
      // decide not to send it.
      return propose({
        terms: termsOf(input),
        answers: { purpose, borrower, collateral },
        send: () => creditasClient.createMultiRefiCreditasProposal(input),
      });
    },
  };
};

const termsOf = ({ data, extraInfos }: CreditasProposalInput) =>
  loanTerms({
    partner: 'CREDITAS',
    vehicleId: extraInfos.vehicleId,
    installment: data.conditions.installment.term,
    amounts: [data.intendedCredit.amount],
  });
