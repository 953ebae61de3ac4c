import { useRef, useState } from 'react';

import type { Partner } from '@/api/loans/refi';
import { NotKnownYet } from '@/api/sendOrFind';
import { OtherProposal, type Proposal } from '@/api/sendProposal';
import { reportError } from '@/platform/crashReporter';
import { httpStatus } from '@/platform/http';

import { useSendLoanProposal } from './useSendLoanProposal';

/** With these statuses, a lender refuses the loan. Other failures don't mean a refusal. */
const REFUSALS = [403, 422];

type Ends<Answer> = { onMade: (answer: Answer) => void; onRefused: () => void };

/**
 * Sends the proposal that the person has checked, and returns its state. After "failed", the person can try again. After
 * "held", they shouldn't: the proposal may have been made, or there is another loan.
 */
export const useProposing = <Answer extends object>(partner: Partner, { onMade, onRefused }: Ends<Answer>) => {
  const send = useSendLoanProposal();
  const [state, setState] = useState<'idle' | 'sending' | 'failed' | 'held'>('idle');
  const [error, setError] = useState<unknown>();
  const isBusy = useRef(false);

  const propose = async (proposal: Proposal<Answer>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setState('sending');
    try {
      onMade(await send(proposal));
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
