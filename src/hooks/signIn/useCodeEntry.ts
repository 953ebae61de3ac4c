import { useRef, useState } from 'react';
import { Platform } from 'react-native';

import { sendEvent, sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { httpStatus } from '@/platform/http';

import { useKeepAwaitedCode } from './awaitedCode';
import { useCodeRequest } from './useCodeRequest';
import { useResendWait } from './useResendWait';

export const CODE_LENGTH = 4;

/**
 * The code from an SMS. It is checked as soon as it is complete, and can be sent again. After a right code, the state stays
 * busy until `onCode` has opened the next screen.
 */
export const useCodeEntry = (phone: string, onCode: (code: string) => Promise<void>) => {
  const wait = useResendWait();
  const request = useCodeRequest();
  useKeepAwaitedCode(phone);
  const [code, setCode] = useState('');
  const [resent, setResent] = useState(0);
  const [isVerifying, setVerifying] = useState(false);
  const [error, setError] = useState<unknown>();
  const [dialog, setDialog] = useState<'refused' | 'confirmNumber'>();
  /** The code whose check had no answer. The service may have accepted it, and a code works only once. */
  const unanswered = useRef('');
  const [isSpent, setSpent] = useState(false);

  const verify = async (typed: string) => {
    setVerifying(true);
    setError(undefined);
    try {
      await onCode(typed);
    } catch (failure) {
      setVerifying(false);
      if (!isRefusal(failure)) {
        unanswered.current = typed;
        return setError(failure);
      }
      if (typed === unanswered.current) setSpent(true);
      else setDialog('refused');
    }
  };

  const type = (typed: string) => {
    setCode(typed);
    setError(undefined);
    setSpent(false);
    if (typed.length < CODE_LENGTH || typed === code) return;
    if (code === '') tellAutofill();
    void verify(typed);
  };

  const resend = async () => {
    sendEvent('PEDIU_NOVO_CODIGO_DE_VALIDACAO_DE_SMS');
    sendEventFirebase('app_onboarding_codeResent');
    setDialog(undefined);
    setError(undefined);
    setSpent(false);
    if (!(await request.requestCode(phone))) return;
    // The former code is no longer valid.
    setCode('');
    setResent(resent + 1);
    wait.restart();
  };

  return {
    code,
    /** The number of times that a new code was sent. */
    resent,
    type,
    isVerifying,
    /** Checks the same code again after a lost connection. */
    retry: error === undefined ? undefined : () => void verify(code),
    error: error ?? request.error,
    /** True if the code was refused after its first check had no answer. The person can ask for a new code at once. */
    isSpent,
    wait,
    resend,
    isResending: request.isRequesting,
    dialog,
    askForNumber: () => setDialog('confirmNumber'),
    closeDialog: () => setDialog(undefined),
  };
};

export type CodeEntry = ReturnType<typeof useCodeEntry>;

/** Server errors and requests to wait don't mean that the code is wrong. */
const isRefusal = (error: unknown) => {
  const status = httpStatus(error) ?? 500;
  return status < 500 && ![408, 429].includes(status);
};

/** If the person agrees, Android reads the code from the SMS and fills in all digits at once. */
const tellAutofill = () => {
  if (Platform.OS !== 'android') return;
  sendEventAndBraze('AUTOCOMPLETE_AUTOMATICO_SMS');
};
