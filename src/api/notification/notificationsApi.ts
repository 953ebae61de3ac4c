import { path } from '@/platform/http';

import { cloudFunctions } from '../serviceClient';

/** A notice for the person. They find it in a list. */
export type Notification = {
  id: string | number;
  /** SEEN: shown in the list. READ: opened. */
  status: 'NEW' | 'SEEN' | 'READ';
  title?: string;
  subtitle?: string;
  /** May include `<b>`. */
  text?: string;
  /** Decides the icon. */
  theme?: string;
  /** "SUCCESS", "ATTENTION", "ALERT", "ERROR", "CRITICAL" or "INFO". */
  themeStatus?: string;
  createdAt?: string;
  buttonText?: string;
  /** The address for its button. "tarvio://" opens a place in the app, and others open outside. */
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

/** One invalid record must not hide the others. */
const isNotification = (notice: Partial<Notification> | null): notice is Notification => Boolean(notice?.id);
