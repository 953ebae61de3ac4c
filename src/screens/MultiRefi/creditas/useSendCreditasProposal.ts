import { creditasClient, type CreditasLoan, type CreditasProposalInput } from '@/api/loans/creditasClient';
import { getScreenNameAccordingCreditasProposalStatus } from '@/components/orders/openUnifiedOrder';
import { useProposing } from '@/hooks/loans/useProposing';
import { setUseRefi } from '@/hooks/loans/useRefi';
import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';
import { useUser } from '@/hooks/user/useUser';

/** Sends the proposal, and leads to where it is followed, with nothing but the services below. */
export const useSendCreditasProposal = () => {
  const { phone = '' } = useUser().data.user;
  const end = useEndOverServices();

  const { state, error, propose } = useProposing<CreditasLoan>('CREDITAS', {
    onMade: (loan) => {
      if (loan) setUseRefi(phone, loan);
      // Creditas may have decided at once.
      const screen = loan && getScreenNameAccordingCreditasProposalStatus(loan);
      end('RefiServiceStackScreen', { screen: screen ?? 'RefiOngoingSimulationScreen' });
    },
    onRefused: () => end('RefiServiceStackScreen', { screen: 'RefiLoanFailureScreen' }),
  });

  return {
    state,
    error,
    sendProposal: (input: CreditasProposalInput) =>
      propose(() => creditasClient.createMultiRefiCreditasProposal(input)),
  };
};
