import { NOTIFICATIONS_DEFAULT } from './notificationsDefault';
import { getRemoteConfigByKey } from './remoteValues';

/** The icon of each theme of notices. */
export const getNotificationsConfig = () =>
  getRemoteConfigByKey('notification_remote_config', 'json', NOTIFICATIONS_DEFAULT);
