import { getStoredUserId } from '@/analytics/storedUserId';
import { type PermissionRequest, permissionsApi } from '@/api/permissions/permissionsApi';
import { renew } from '@/api/queryClient';
import { saveOrFind } from '@/api/sendOrFind';
import type { TracingOptions } from '@/api/tracing/tracing';
import { changeShownLicense } from '@/store/driverLicense/actions';
import { validateSelfieError } from '@/store/permissions/actions';
import type { Dispatch } from '@/store/store';

import { appTopicHandler } from './appTopicHandler';
import { getTopicNameByTypeAndSubtype } from './topics';

/** Has a check of somebody's face looked at. It is decided late: a push message tells. */
export const requestPermission = async (request: PermissionRequest, tracing?: TracingOptions) => {
  const topic = await awaitPermission();
  try {
    const data = await saveOrFind(
      async () => (await permissionsApi.createPermission(request, tracing)).data,
      () => findAccepted(request.inputs.cpf),
      [0],
    );
    // Whatever an earlier check of the same document has found no longer counts.
    void renew(['userPermissions']);
    return data;
  } catch (error) {
    appTopicHandler.unsubscribeByTopic(topic);
    throw error;
  }
};

/** A check whose answer got lost. An older one that the service still looks at, or has granted, serves as well. */
const findAccepted = async (cpf: string) =>
  (await permissionsApi.getUserPermissions()).data.find(
    ({ resource, status }) => resource === cpf && ['CREATED', 'GRANTED'].includes(status),
  );

/** Listens for the end of a check that is being decided. */
export const awaitPermission = async () => {
  const topic = getTopicNameByTypeAndSubtype('user_permissions', 'drivers_license', String(await getStoredUserId()));
  appTopicHandler.subscribeToTopic(topic);
  return topic;
};

/** The same for the driver's licence, which shows at once how its check stands. */
export const validateSelfie = (request: PermissionRequest, tracing?: TracingOptions) => async (dispatch: Dispatch) => {
  dispatch({ type: 'VALIDATE_SELFIE_START' });
  try {
    const userPermission = await requestPermission(request, tracing);
    // A failure of an earlier try no longer counts.
    dispatch(validateSelfieError(false, false));
    dispatch({ type: 'VALIDATE_SELFIE_SUCCESS', userPermission });
    changeShownLicense({ permission: { id: 0, status: userPermission.status } });
    // No message follows a check that was decided at once.
    if (userPermission.status === 'GRANTED') void renew(['driversLicense']);
    return userPermission;
  } catch (error) {
    dispatch(validateSelfieError(true, false));
    throw error;
  }
};
