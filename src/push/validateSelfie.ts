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

/** Sends a check of the person's face to the service. The result comes later, in a push message. */
export const requestPermission = async (request: PermissionRequest, tracing?: TracingOptions) => {
  const topic = await awaitPermission();
  try {
    const data = await saveOrFind(
      async () => (await permissionsApi.createPermission(request, tracing)).data,
      () => findAccepted(request.inputs.cpf),
      [0],
    );
    // The results of earlier checks of the same document no longer count.
    void renew(['userPermissions']);
    return data;
  } catch (error) {
    appTopicHandler.unsubscribeByTopic(topic);
    throw error;
  }
};

/** Finds a check whose answer got lost. An older check is just as good if the service granted it or is still deciding. */
const findAccepted = async (cpf: string) =>
  (await permissionsApi.getUserPermissions()).data.find(
    ({ resource, status }) => resource === cpf && ['CREATED', 'GRANTED'].includes(status),
  );

/** Subscribes to the result of a check. */
export const awaitPermission = async () => {
  const topic = getTopicNameByTypeAndSubtype('user_permissions', 'drivers_license', String(await getStoredUserId()));
  appTopicHandler.subscribeToTopic(topic);
  return topic;
};

/** The same for the driver's licence, which shows the state of its check at once. */
export const validateSelfie = (request: PermissionRequest, tracing?: TracingOptions) => async (dispatch: Dispatch) => {
  dispatch({ type: 'VALIDATE_SELFIE_START' });
  try {
    const userPermission = await requestPermission(request, tracing);
    // The failure of an earlier try no longer counts.
    dispatch(validateSelfieError(false, false));
    dispatch({ type: 'VALIDATE_SELFIE_SUCCESS', userPermission });
    changeShownLicense({ permission: { id: 0, status: userPermission.status } });
    // If a check was decided at once, no message follows.
    if (userPermission.status === 'GRANTED') void renew(['driversLicense']);
    return userPermission;
  } catch (error) {
    dispatch(validateSelfieError(true, false));
    throw error;
  }
};
