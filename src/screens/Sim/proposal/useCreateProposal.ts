import { useState } from 'react';

import { NotKnownYet } from '@/api/sendOrFind';
import { setUseRefi } from '@/hooks/loans/useRefi';
import { useSendLoanProposal } from '@/hooks/loans/useSendLoanProposal';
import { useUser } from '@/hooks/user/useUser';
import { reportError } from '@/platform/crashReporter';
import { httpStatus } from '@/platform/http';

import { useEndProposal } from '../routes';
import { simClient, type SimProposal } from '../simClient';

/** By these SIM says that it won't lend. Any other failure says nothing of that. */
const REFUSALS = [403, 409, 422];

/** Sends the proposal, and leads to what became of it. After a failure all stays for another try. */
export const useCreateProposal = () => {
  const { phone = '' } = useUser().data.user;
  const send = useSendLoanProposal('SIM');
  const end = useEndProposal();
  const [state, setState] = useState<'idle' | 'sending' | 'failed' | 'unknown'>('idle');
  const [error, setError] = useState<unknown>();

  const create = async (proposal: SimProposal) => {
    setState('sending');
    try {
      const loan = await send(() => simClient.createProposal(proposal));
      if (loan) setUseRefi(phone, loan);
      end(loan?.status === 'NEGADO' ? 'SimErrorScreen' : 'SimProposalCreatedScreen');
    } catch (failure) {
      if (REFUSALS.includes(httpStatus(failure) ?? 0)) return end('SimErrorScreen');
      reportError('Erro ao enviar a proposta ao SIM', failure);
      setError(failure);
      setState(failure instanceof NotKnownYet ? 'unknown' : 'failed');
    }
  };

  return { state, error, create };
};
