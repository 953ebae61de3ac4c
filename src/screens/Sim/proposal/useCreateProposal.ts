import { useProposing } from '@/hooks/loans/useProposing';
import { setUseRefi } from '@/hooks/loans/useRefi';
import { useUser } from '@/hooks/user/useUser';

import { useEndProposal } from '../routes';
import { simClient, type SimLoan, type SimProposal } from '../simClient';

/** Sends SIM the proposal, and leads to what became of it. After a failure all stays for another try. */
export const useCreateProposal = () => {
  const { phone = '' } = useUser().data.user;
  const end = useEndProposal();
  const { state, error, propose } = useProposing<SimLoan>('SIM', {
    onMade: (loan) => {
      if (loan) setUseRefi(phone, loan);
      end(loan?.status === 'NEGADO' ? 'SimErrorScreen' : 'SimProposalCreatedScreen');
    },
    onRefused: () => end('SimErrorScreen'),
  });
  return { state, error, create: (proposal: SimProposal) => propose(() => simClient.createProposal(proposal)) };
};
