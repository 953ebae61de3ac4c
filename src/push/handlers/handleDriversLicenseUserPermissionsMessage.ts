import { renew } from '@/api/queryClient';

import { appTopicHandler } from '../appTopicHandler';
import type { MessageHandler } from './message';

/** The check of the person's face has ended, whatever its result: the licence and the permissions tell. */
export const handleDriversLicenseUserPermissionsMessage: MessageHandler = () => () => {
  appTopicHandler.unsubscribeByTypeAndSubtype('user_permissions', 'drivers_license');
  void renew(['driversLicense']);
  void renew(['userPermissions']);
};
