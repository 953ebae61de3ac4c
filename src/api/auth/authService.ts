import { device } from '@/platform/device';

import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

export type SignIn = { token: string; featureTags?: string[]; completedOnboarding: boolean };

/** The calls that let somebody in. */
export const authService = {
  generateSMSCode: (phone: string, tracing?: TracingOptions) =>
    cloudFunctions.post('/sms-code', { phone, whatsapp_enabled: true }, { tracing, signed: false }),

  verifySMSCode: (code: string, phone: string, tracing?: TracingOptions) =>
    cloudFunctions.post<{ data: SignIn }>('/verify-code', { code, phone, ...userDevice() }, { tracing, signed: false }),
};

const userDevice = () => ({ deviceToken: '', deviceType: device.platform, deviceLanguage: device.language });
