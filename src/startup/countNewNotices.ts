import { notificationsApi } from '@/api/notification/notificationsApi';
import { setBadgeCount } from '@/platform/badge';
import { pushMessaging } from '@/platform/pushMessaging';

/** A message that comes while no screen listens shows as a number on the app's icon. Without an answer that one stays. */
export const countNewNotices = async () => {
  try {
    const { data } = await notificationsApi.getNotificationsCount();
    await setBadgeCount(data.newNotificationsCount);
  } catch {
    // The next message counts them again.
  }
};

pushMessaging.onMessage(countNewNotices);
