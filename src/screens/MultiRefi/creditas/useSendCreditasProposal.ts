import { type NavigationProp, useNavigation } from '@react-navigation/native';

import { creditasClient, type CreditasLoan, type CreditasProposalInput } from '@/api/loans/creditasClient';
import { useProposing } from '@/hooks/loans/useProposing';
import { setUseRefi } from '@/hooks/loans/useRefi';
import { useUser } from '@/hooks/user/useUser';

/** Sends the proposal, and leads to where it is followed, with nothing but the services below. */
export const useSendCreditasProposal = () => {
  const { phone = '' } = useUser().data.user;
  const main = useNavigation().getParent<NavigationProp<ReactNavigation.RootParamList>>();

  const end = (screen: 'RefiOngoingSimulationScreen' | 'RefiLoanFailureScreen') =>
    main.reset({
      index: 1,
      routes: [
        { name: 'TabOutlet', params: { screen: 'ServicesScreen' } },
        { name: 'RefiServiceStackScreen', params: { screen } },
      ],
    });

  const { state, error, propose } = useProposing<CreditasLoan>('CREDITAS', {
    onMade: (loan) => {
      if (loan) setUseRefi(phone, loan);
      end('RefiOngoingSimulationScreen');
    },
    onRefused: () => end('RefiLoanFailureScreen'),
  });

  return {
    state,
    error,
    sendProposal: (input: CreditasProposalInput) =>
      propose(() => creditasClient.createMultiRefiCreditasProposal(input)),
  };
};
