import { quotedLoanTerms } from '@/api/loans/listedLoan';
import { useProposing } from '@/hooks/loans/useProposing';

import { useEndProposal } from '../routes';
import { simClient, type SimLoan, type SimProposal } from '../simClient';

/** Sends the proposal to SIM, and opens the screen for its result. After a failure, everything stays for another try. */
export const useCreateProposal = () => {
  const end = useEndProposal();
  const { state, error, propose } = useProposing<SimLoan>('SIM', {
    onMade: ({ status }) => end(ENDS[status] ?? 'SimPosPedido'),
    onRefused: () => end('SimErrorScreen'),
  });
  const create = (proposal: SimProposal, vehicleId: number) =>
    propose({
      terms: quotedLoanTerms('SIM', vehicleId, proposal.proposalDetails),
      answers: { user: proposal.user, bank: proposal.bank },
      send: () => simClient.createProposal(proposal),
    });
  return { state, error, create };
};

/** With any other status, the proposal is older, for example because another window sent it. */
const ENDS: Partial<Record<SimLoan['status'], 'SimErrorScreen' | 'SimProposalCreatedScreen'>> = {
  NEGADO: 'SimErrorScreen',
  NOVO: 'SimProposalCreatedScreen',
  AUTENTICACAO: 'SimProposalCreatedScreen',
};
