import { useEffect } from 'react';
import { Platform } from 'react-native';

import { getMMKVInstance } from '@/platform/fastStore';

import { getSignUpStage } from '../signUp/getSignUpStage';

const PHONE = 'session.awaitedCode';

/**
 * Keeps the number that a code went to while somebody is asked for the code. A phone's browser throws the page away while
 * they read the SMS: without the number they would need another code, and leave again to read that.
 */
export const useKeepAwaitedCode = (phone: string) =>
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    getMMKVInstance().set(PHONE, phone);
    return () => void getMMKVInstance().remove(PHONE);
  }, [phone]);

/** The number whose code was asked for when the page was loaded anew, else an empty text. */
export const readAwaitedCode = () => (getSignUpStage() === 'signedOut' && getMMKVInstance().getString(PHONE)) || '';
