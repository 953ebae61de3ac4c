import { removeMMKVAutoFill } from '@/platform/autofill/autofill';
import { SIGN_UP_KEYS } from '@/platform/autofill/keys';

/**
 * Forgets what a new person has typed. They find it again after a reload, but only until the sign-up is saved. Name and terms
 * are asked after the sign-in, so they go with all else if another person signs in.
 */
export const forgetTypedSignUp = () => Object.values(SIGN_UP_KEYS).forEach(removeMMKVAutoFill);
