import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { getUserDevice } from './userDevice';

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

  verifySMSCode: async (code: string, phone: string, tracing?: TracingOptions) =>
    cloudFunctions.post<{ data: SignIn }>(
      '/verify-code',
      { code, phone, ...(await getUserDevice()) },
      { tracing, signed: false, timeout: LONGEST_WAIT, needs: { data: { token: 'string' } } },
    ),

  /** Tells the back end where push messages reach this device from now on. */
  updateDeviceToken: async (tracing?: TracingOptions) =>
    cloudFunctions.post('/update-device-token', { userDevice: await getUserDevice() }, { tracing, signed: false }),
};
