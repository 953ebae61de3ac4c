import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useCountdown } from '@/hooks/user/useCountdown';
import { httpStatus } from '@/platform/http';

import { useSimNavigation } from '../routes';
import { simClient, type SimLoan } from '../simClient';
import { useMoveOn } from './useMoveOn';

export const CODE_LENGTH = 5;

/** The seconds before the person can ask for another SMS. */
const WAIT = 60;

/** SIM's code for a proposal. It is checked as soon as it is complete. After a right code, the next step opens. */
export const useSecurityCode = (proposal: SimLoan) => {
  const navigation = useSimNavigation();
  const { moveOn, lookAfterwards } = useMoveOn(proposal);
  const sms = useSendToken(proposal);
  const wait = useCountdown(WAIT);
  const [code, setCode] = useState('');
  const [isVerifying, setVerifying] = useState(false);
  const [problem, setProblem] = useState<'wrong' | 'late' | Error>();

  const verify = async (typed: string) => {
    setVerifying(true);
    setProblem(undefined);
    try {
      await moveOn(async () => {
        await simClient.validateToken(typed, proposal.externalId);
        return { ...proposal, status: 'DOCUMENTOS', updatedAt: new Date().toISOString() };
      });
      lookAfterwards();
      navigation.replace('SimPosPedido');
    } catch (error) {
      setVerifying(false);
      setProblem(problemOf(error as Error));
    }
  };

  const type = (typed: string) => {
    setCode(typed);
    setProblem(undefined);
    if (typed.length === CODE_LENGTH && typed !== code) void verify(typed);
  };

  const resend = async () => {
    setProblem(undefined);
    const { isSuccess } = await sms.refetch();
    if (!isSuccess) return;
    // The former code is no longer valid.
    setCode('');
    wait.restart();
  };

  return {
    code,
    type,
    isVerifying,
    problem,
    forgetProblem: () => setProblem(undefined),
    retry: () => void verify(code),
    isSending: sms.isFetching,
    hasNoSms: sms.isError && !sms.isFetching,
    /** There is no wait if no SMS was sent, or if its code has expired. */
    secondsLeft: sms.isError || problem === 'late' ? 0 : wait.left,
    resend: () => void resend(),
  };
};

/** Only SIM can say that a code is wrong. A failed connection doesn't mean that. */
const problemOf = (error: Error) => {
  const status = httpStatus(error) ?? 500;
  if (status >= 500 || status === 429) return error;
  return status === 410 ? 'late' : 'wrong';
};

/** If the person soon opens the drawer again, the first SMS is still valid, so there is no second one. */
const useSendToken = (proposal: SimLoan) =>
  useQuery({
    queryKey: ['useSendToken', proposal.externalId],
    queryFn: async () => {
      await simClient.sendToken(proposal);
      return true;
    },
    retryOnMount: true,
  });
