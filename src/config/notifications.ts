import { NOTIFICATIONS_DEFAULT } from './notificationsDefault';
import { getRemoteConfigByKey } from './remoteValues';

/** The icons for the themes of notifications. */
export const getNotificationsConfig = () =>
  getRemoteConfigByKey('notification_remote_config', 'json', NOTIFICATIONS_DEFAULT);
