import { asyncStore } from '@/platform/asyncStore';

/** The id that the sign-in stored on the device (`api/auth/token.ts`). It is null when nobody is signed in. */
export const getStoredUserId = () => asyncStore.get('USER_ID');
