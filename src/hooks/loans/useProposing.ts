import { useRef, useState } from 'react';

import type { Partner } from '@/api/loans/refi';
import type { Terms } from '@/api/openProposals';
import { NotKnownYet } from '@/api/sendOrFind';
import { OtherProposal } from '@/api/sendProposal';
import { reportError } from '@/platform/crashReporter';
import { httpStatus } from '@/platform/http';

import { useSendLoanProposal } from './useSendLoanProposal';

/** By these a lender says that it won't lend. Any other failure says nothing of that. */
const REFUSALS = [403, 422];

type Ends<Answer> = { onMade: (answer: Answer) => void; onRefused: () => void };

/**
 * Sends the proposal that the person has checked, and tells the state of it. After a failure the person can try again.
 * "held" means that they shouldn't: nobody knows yet whether it was made, or another loan goes on.
 */
export const useProposing = <Answer extends object>(partner: Partner, { onMade, onRefused }: Ends<Answer>) => {
  const send = useSendLoanProposal(partner);
  const [state, setState] = useState<'idle' | 'sending' | 'failed' | 'held'>('idle');
  const [error, setError] = useState<unknown>();
  const isBusy = useRef(false);

  const propose = async (terms: Terms, sendAll: () => Promise<Answer>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setState('sending');
    try {
      onMade(await send(terms, sendAll));
    } catch (failure) {
      if (REFUSALS.includes(httpStatus(failure) ?? 0)) return onRefused();
      const isOther = failure instanceof OtherProposal;
      if (!isOther) reportError(`Erro ao enviar uma proposta de empréstimo: ${partner}`, failure);
      setError(failure);
      setState(isOther || failure instanceof NotKnownYet ? 'held' : 'failed');
    } finally {
      isBusy.current = false;
    }
  };

  return { state, error, propose };
};
