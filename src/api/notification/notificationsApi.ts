import { path } from '@/platform/http';

import { cloudFunctions } from '../serviceClient';

/** Something that the person is told, in a list that waits for them. */
export type Notification = {
  id: string | number;
  /** Seen in the list, or read whole. */
  status: 'NEW' | 'SEEN' | 'READ';
  title?: string;
  subtitle?: string;
  /** May hold `<b>`. */
  text?: string;
  /** Chooses the icon. */
  theme?: string;
  /** "SUCCESS", "ATTENTION", "ALERT", "ERROR", "CRITICAL" or "INFO". */
  themeStatus?: string;
  createdAt?: string;
  buttonText?: string;
  /** Where its button leads: into the app by "tarvio://", or out of it. */
  link?: string;
};

const notices = '/tarvio-notification/notification';
const tracing = false;

export const notificationsApi = {
  getAllNotifications: async () => {
    const { notifications } = (
      await cloudFunctions.get<{ notifications: Partial<Notification>[] }>(`${notices}/user`, {
        tracing,
        needs: { notifications: [] },
      })
    ).data;
    return { notifications: notifications.filter(isNotification) };
  },

  getNotificationsCount: () =>
    cloudFunctions.get<{ newNotificationsCount: number }>(`${notices}/user/count`, {
      tracing,
      needs: { newNotificationsCount: 'number' },
    }),

  setNotificationsAsSeen: () => cloudFunctions.post(`${notices}/user/mark-seen`, undefined, { tracing }),

  setNotificationAsReaded: (id: Notification['id']) =>
    cloudFunctions.post(notices + path`/${id}/status`, { status: 'READ' }, { tracing }),

  deleteNotification: (id: Notification['id']) =>
    cloudFunctions.post(notices + path`/${id}/disable`, undefined, { tracing }),

  readAll: () => cloudFunctions.post('/read-notifications', {}, { tracing }),
};

/** One odd record doesn't take the others away. */
const isNotification = (notice: Partial<Notification> | null): notice is Notification => Boolean(notice?.id);
