import { useEffect } from 'react';

import type { UserRecord } from '@/api/user/userRecord';
import { getAdvertisingId, NO_DEVICE_ID } from '@/platform/advertisingId';
import { attribution } from '@/platform/analyticsServices';
import { reportError } from '@/platform/crashReporter';
import { device } from '@/platform/device';
import { store } from '@/store/store';
import { updateUser } from '@/store/user/actions';

import { getSignUpStage } from '../signUp/getSignUpStage';

/** Home loads first. */
const HEAD_START = 3000;

/** Sends the attribution service's ids for this device to the back end, if they have changed. */
export const useShareAttribution = () => {
  useEffect(() => {
    const timer = setTimeout(() => {
      share().catch((error) => reportError('Erro ao enviar os identificadores de atribuição', error));
    }, HEAD_START);
    return () => clearTimeout(timer);
  }, []);
};

const share = async () => {
  const ids = await readIds();
  // By now, the person may have signed out or deleted their account.
  if (getSignUpStage() === 'signedOut') return;
  const known = store.getState().user.user;
  if (Object.entries(ids).every(([name, id]) => known[name as keyof UserRecord] === id)) return;
  await store.dispatch(updateUser(ids, { useCase: 'TAB_OUTLET_UPDATE_USER' }));
};

/** Without the person's consent, there is no advertising id. */
const readIds = async (): Promise<UserRecord> => {
  const adjustAdId = await attribution.getDeviceId();
  const advertisingId = await getAdvertisingId();
  if (advertisingId === NO_DEVICE_ID) return { adjustAdId };
  return { adjustAdId, [device.platform === 'ios' ? 'appleIdfa' : 'googleAdId']: advertisingId };
};
