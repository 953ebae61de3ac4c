import { asyncStore } from '@/platform/asyncStore';

/** The id that the sign-in left on the device (`api/auth/token.ts`); null when nobody is signed in. */
export const getStoredUserId = () => asyncStore.get('USER_ID');
