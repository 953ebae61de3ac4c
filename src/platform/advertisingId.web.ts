export const NO_DEVICE_ID = '00000000-0000-0000-0000-000000000000';

/** A browser has no advertising id. */
export const getAdvertisingId = async () => NO_DEVICE_ID;
