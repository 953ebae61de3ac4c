import { MMKVAccessInterface, removeMMKVAutoFill } from '@/platform/autofill/autofill';
import { SIGN_UP_KEYS } from '@/platform/autofill/keys';

const { phone: _phone, plate: _plate, ...ABOUT_PERSON } = SIGN_UP_KEYS;

/** What a new person has typed. They find it again after a reload, but only until the sign-up is saved. */
export const typedSignUp = {
  forget: () => Object.values(SIGN_UP_KEYS).forEach(removeMMKVAutoFill),
  /** Somebody has signed in. If another person signed in before, the name and the accepted terms are theirs. */
  startFor: (phone: string) => {
    if (MMKVAccessInterface.get(SIGN_UP_KEYS.signedIn) !== phone) {
      Object.values(ABOUT_PERSON).forEach(removeMMKVAutoFill);
    }
    MMKVAccessInterface.set(SIGN_UP_KEYS.signedIn, phone);
  },
};
