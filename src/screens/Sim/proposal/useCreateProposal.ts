import { quotedLoanTerms } from '@/api/loans/listedLoan';
import { useProposing } from '@/hooks/loans/useProposing';

import { useEndProposal } from '../routes';
import { simClient, type SimLoan, type SimProposal } from '../simClient';

/** Sends SIM the proposal, and leads to what became of it. After a failure all stays for another try. */
export const useCreateProposal = () => {
  const end = useEndProposal();
  const { state, error, propose } = useProposing<SimLoan>('SIM', {
    onMade: ({ status }) => end(ENDS[status] ?? 'SimPosPedido'),
    onRefused: () => end('SimErrorScreen'),
  });
  const create = (proposal: SimProposal, vehicleId: number) =>
    propose(quotedLoanTerms('SIM', vehicleId, proposal.proposalDetails), () => simClient.createProposal(proposal));
  return { state, error, create };
};

/** Any other status is one that it came to before, as where it was sent in another window. */
const ENDS: Partial<Record<SimLoan['status'], 'SimErrorScreen' | 'SimProposalCreatedScreen'>> = {
  NEGADO: 'SimErrorScreen',
  NOVO: 'SimProposalCreatedScreen',
  AUTENTICACAO: 'SimProposalCreatedScreen',
};
