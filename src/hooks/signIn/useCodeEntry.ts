import { useRef, useState } from 'react';
import { Platform } from 'react-native';

import { sendEvent, sendEventAndBraze, sendEventFirebase } from '@/analytics/analytics';
import { httpStatus } from '@/platform/http';

import { useKeepAwaitedCode } from './awaitedCode';
import { useCodeRequest } from './useCodeRequest';
import { useResendWait } from './useResendWait';

export const CODE_LENGTH = 4;

/**
 * The code that an SMS brought: it is verified as soon as it is whole, and can be sent again. After a right code it stays
 * busy until the next screen opens, which `onCode` sees to.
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
  /** The code whose verification nobody answered. It may have counted, and a code counts once. */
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
    // The former code is worth nothing now.
    setCode('');
    setResent(resent + 1);
    wait.restart();
  };

  return {
    code,
    /** How often another one went out. */
    resent,
    type,
    isVerifying,
    /** Verifies the same code again, after a lost connection. */
    retry: error === undefined ? undefined : () => void verify(code),
    error: error ?? request.error,
    /** It was refused after its first verification had no answer: nobody needs to wait for another one. */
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

/** Neither a failure nor a plea to wait says that a code is wrong. */
const isRefusal = (error: unknown) => {
  const status = httpStatus(error) ?? 500;
  return status < 500 && ![408, 429].includes(status);
};

/** Android reads the code out of the SMS, if the person agrees, and fills it in as a whole. */
const tellAutofill = () => {
  if (Platform.OS !== 'android') return;
  sendEventAndBraze('AUTOCOMPLETE_AUTOMATICO_SMS');
};
