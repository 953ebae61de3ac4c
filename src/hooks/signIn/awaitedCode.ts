import { useEffect } from 'react';
import { Platform } from 'react-native';

import { getMMKVInstance } from '@/platform/fastStore';

import { getSignUpStage } from '../signUp/getSignUpStage';

const PHONE = 'session.awaitedCode';

/**
 * Stores the phone number while the app asks for its code. While the person reads the SMS, a phone's browser may close the
 * page. Without the stored number, they would need a new code, and would have to leave again to read that one.
 */
export const useKeepAwaitedCode = (phone: string) =>
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    getMMKVInstance().set(PHONE, phone);
    return () => void getMMKVInstance().remove(PHONE);
  }, [phone]);

/** The number whose code the app was asking for when the page reloaded. Otherwise an empty text. */
export const readAwaitedCode = () => (getSignUpStage() === 'signedOut' && getMMKVInstance().getString(PHONE)) || '';
