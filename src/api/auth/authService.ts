import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { getToken } from './token';
import { getUserDevice, takenDeviceToken } from './userDevice';

export type SignIn = { token: string; featureTags?: string[]; completedOnboarding: boolean };

/** Without a limit, some phones would wait for ever. */
const LONGEST_WAIT = 30_000;

/** The requests of the sign-in. */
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

  /** Tells the back end this device's new address for push messages. */
  updateDeviceToken: async (tracing?: TracingOptions) => {
    const userDevice = await getUserDevice();
    await cloudFunctions.post('/update-device-token', { userDevice }, { tracing, signed: false });
    await takenDeviceToken.set(userDevice.deviceToken);
  },

  /** The same, but only for a signed-in person, and only if the back end has another token for this device or none. */
  shareDeviceToken: async () => {
    const { deviceToken } = await getUserDevice();
    if (!deviceToken || deviceToken === (await takenDeviceToken.get())) return;
    if (await getToken()) await authService.updateDeviceToken();
  },
};
