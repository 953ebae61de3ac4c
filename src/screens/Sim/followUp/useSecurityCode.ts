import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useCountdown } from '@/hooks/user/useCountdown';
import { httpStatus } from '@/platform/http';

import { useSimNavigation } from '../routes';
import { simClient, type SimLoan } from '../simClient';
import { useMoveOn } from './useMoveOn';

export const CODE_LENGTH = 5;

/** What an SMS may take, before another can be asked for. */
const WAIT = 60;

/** The code that SIM sends for a proposal: checked as soon as it is whole. A right one leads on to the next step. */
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
    // The former one is worth nothing now.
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
    /** Nobody waits for an SMS that didn't go out, or whose code has run out. */
    secondsLeft: sms.isError || problem === 'late' ? 0 : wait.left,
    resend: () => void resend(),
  };
};

/** Only SIM says that a code is wrong. A connection that failed says nothing of it. */
const problemOf = (error: Error) => {
  const status = httpStatus(error) ?? 500;
  if (status >= 500 || status === 429) return error;
  return status === 410 ? 'late' : 'wrong';
};

/** Who opens the drawer again soon after has an SMS on its way already. */
const useSendToken = (proposal: SimLoan) =>
  useQuery({
    queryKey: ['useSendToken', proposal.externalId],
    queryFn: async () => {
      await simClient.sendToken(proposal);
      return true;
    },
    retryOnMount: true,
  });
