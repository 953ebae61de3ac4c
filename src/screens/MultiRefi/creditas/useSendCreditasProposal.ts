import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { creditasClient, type CreditasProposalInput } from '@/api/loans/creditasClient';
import { NotKnownYet } from '@/api/sendOrFind';
import { setUseRefi } from '@/hooks/loans/useRefi';
import { useSendLoanProposal } from '@/hooks/loans/useSendLoanProposal';
import { useUser } from '@/hooks/user/useUser';
import { reportError } from '@/platform/crashReporter';

/** Sends the proposal, and leads to where it is followed. After a failure all stays for another try. */
export const useSendCreditasProposal = () => {
  const { phone = '' } = useUser().data.user;
  const main = useNavigation().getParent<NavigationProp<ReactNavigation.RootParamList>>();
  const send = useSendLoanProposal('CREDITAS');
  const [state, setState] = useState<'idle' | 'sending' | 'failed' | 'unknown'>('idle');
  const [error, setError] = useState<unknown>();

  const sendProposal = async (proposal: CreditasProposalInput) => {
    setState('sending');
    try {
      const loan = await send(() => creditasClient.createMultiRefiCreditasProposal(proposal));
      if (loan) setUseRefi(phone, loan);
      main.reset({
        index: 1,
        routes: [
          { name: 'TabOutlet', params: { screen: 'ServicesScreen' } },
          { name: 'RefiServiceStackScreen', params: { screen: 'RefiOngoingSimulationScreen' } },
        ],
      });
    } catch (failure) {
      reportError('Erro ao enviar a proposta à Creditas', failure);
      setError(failure);
      setState(failure instanceof NotKnownYet ? 'unknown' : 'failed');
    }
  };

  return { state, error, sendProposal };
};
