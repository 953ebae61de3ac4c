import { setUserIdFirebase } from '@/analytics/analytics';
import { setGuid } from '@/api/auth/userDevice';
import { store } from '@/store/store';

/** Gives every start a name of its own, under which the push platform counts it until the person is known. */
export const nameLaunch = async () => {
  const guid = createGuid();
  await setGuid(guid);
  if (!store.getState().user.user.phone) setUserIdFirebase(guid);
};

const createGuid = () => [8, 4, 4, 4, 12].map(digits).join('-');

const digits = (count: number) =>
  Array.from({ length: count }, () => Math.floor(Math.random() * 16).toString(16)).join('');
