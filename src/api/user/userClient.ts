import { reportError } from '@/platform/crashReporter';

import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { UserRecord } from './userRecord';

export const userClient = {
  saveUser: (fields: UserRecord, tracing?: TracingOptions) =>
    cloudFunctions.post<{ userData: UserRecord }>('/v2/user', fields, { tracing, needs: { userData: {} } }),

  fetchUserWithCar: (tracing?: TracingOptions) =>
    cloudFunctions.get<{ data: UserRecord }>('/user-with-car?withCars=false', { tracing }),

  fetchUserWithoutDebits: (tracing?: TracingOptions) =>
    cloudFunctions.get<{ data?: UserRecord }>('/user-without-debits', { tracing }),

  verifyUser: (tracing?: TracingOptions) =>
    cloudFunctions.post<{ user: UserRecord }>('/verify-user', {}, { tracing, needs: { user: {} } }),

  deleteUserAccount: async (tracing?: TracingOptions) => {
    await cloudFunctions.delete('/user', { tracing });
  },

  /** Says which experiments the person takes part in. Nothing depends on it, so a failure is only reported. */
  saveUserFeatureAndControlTags: async (
    { featureTags, controlTags }: { featureTags: string[]; controlTags: string[] },
    tracing?: TracingOptions,
  ) => {
    try {
      const { productAnalytics } = await import('@/platform/analyticsServices');
      const body = { featureTags: [...featureTags, ...controlTags], deviceId: await productAnalytics.getDeviceId() };
      await cloudFunctions.post('/v1/user-activity', body, { tracing });
    } catch (error) {
      reportError('Error ao salvar as featureTags e controlTags', error);
    }
  },
};
