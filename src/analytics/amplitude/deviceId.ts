import { getAdvertisingId, NO_DEVICE_ID } from '@/platform/advertisingId';
import { productAnalytics } from '@/platform/analyticsServices';

/** Has the product analytics know the device by its advertising id, where there is one. */
export const setAmplitudeDeviceId = async () => {
  const advertisingId = await getAdvertisingId();
  if (advertisingId !== NO_DEVICE_ID) productAnalytics.setDeviceId(advertisingId);
};
