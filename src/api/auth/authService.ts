import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { getToken } from './token';
import { getUserDevice, takenDeviceToken } from './userDevice';

export type SignIn = { token: string; featureTags?: string[]; completedOnboarding: boolean };

/** Some phones would wait for ever. */
const LONGEST_WAIT = 30_000;

/** The calls that let somebody in. */
export const authService = {
  generateSMSCode: (phone: string, tracing?: TracingOptions) =>
    cloudFunctions.post(
      '/sms-code',
      { phone, whatsapp_enabled: true },
      { tracing, signed: false, timeout: LONGEST_WAIT },
    ),

  verifySMSCode: async (code: string, phone: string, tracing?: TracingOptions) => {
    const userDevice = await getUserDevice();
    const answer = await cloudFunctions.post<{ data: SignIn }>(
      '/verify-code',
      { code, phone, ...userDevice },
      { tracing, signed: false, timeout: LONGEST_WAIT, needs: { data: { token: 'string' } } },
    );
    await takenDeviceToken.set(userDevice.deviceToken);
    return answer;
  },

  /** Tells the back end where push messages reach this device from now on. */
  updateDeviceToken: async (tracing?: TracingOptions) => {
    const userDevice = await getUserDevice();
    await cloudFunctions.post('/update-device-token', { userDevice }, { tracing, signed: false });
    await takenDeviceToken.set(userDevice.deviceToken);
  },

  /** The same where somebody is signed in and the back end knows the device by another token, or by none. */
  shareDeviceToken: async () => {
    const { deviceToken } = await getUserDevice();
    if (!deviceToken || deviceToken === (await takenDeviceToken.get())) return;
    if (await getToken()) await authService.updateDeviceToken();
  },
};
