import { useQuery } from '@tanstack/react-query';

import { getStoredUserId } from '@/analytics/storedUserId';
import { driverLicenseApi, type DriverLicenseRecord } from '@/api/driversLicense/driverLicenseApi';
import { queryClient } from '@/api/queryClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { appTopicHandler } from '@/push/appTopicHandler';
import { getTopicNameByTypeAndSubtype } from '@/push/topics';

import { useUser } from '../user/useUser';

const NONE: DriverLicenseRecord = {};

/** The person's driver's licence. Without one, and until it is loaded, its record is empty. */
export const useDriverLicense = (tracing: TracingOptions = { useCase: 'DEFAULT' }) => {
  const { data: user, isLoading } = useUser();
  const { cpf, state } = user.user;

  const query = useQuery({
    queryKey: ['driversLicense', cpf],
    queryFn: async () => {
      // A check of the person's face ends late, and may change what the licence tells.
      const userId = String(await getStoredUserId());
      appTopicHandler.subscribeToTopic(getTopicNameByTypeAndSubtype('user_permissions', 'drivers_license', userId));
      const { data } = await driverLicenseApi.fetchDriverLicense(state!, tracing);
      // Some failures say that all went well.
      if (data.code) throw new Error(`A CNH não veio: ${data.code}`);
      return data;
    },
    enabled: Boolean(cpf && state),
  });

  return { ...query, data: query.data ?? NONE, isLoading: isLoading || query.isLoading };
};

/** Takes the licence out of the app. Where that fails it stays everywhere. */
export const deleteDriversLicense = async (tracing?: TracingOptions) => {
  await driverLicenseApi.deleteDriversLicense(tracing);
  queryClient.setQueriesData({ queryKey: ['driversLicense'] }, NONE);
};
