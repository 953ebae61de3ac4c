import { notificationsApi } from '@/api/notification/notificationsApi';
import { setBadgeCount } from '@/platform/badge';
import { pushMessaging } from '@/platform/pushMessaging';

/**
 * If a message comes while no screen listens, the app's icon shows the number of new ones. Without an answer, the former
 * number stays.
 */
export const countNewNotices = async () => {
  try {
    const { newNotificationsCount } = await notificationsApi.getNotificationsCount();
    await setBadgeCount(newNotificationsCount);
  } catch {
    // The next message makes the app count again.
  }
};

pushMessaging.onMessage(countNewNotices);
