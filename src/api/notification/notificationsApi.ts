import { httpStatus, path } from '@/platform/http';

import { justDone } from '../justDone';
import { lookOnceMore, queryClient } from '../queryClient';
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

type Count = { newNotificationsCount: number };
type Answer = { notifications: Notification[] };

const changed = justDone<Notification>(
  'notices',
  ({ status }) => status === 'READ',
  () => lookOnceMore('userNotifications'),
);
const changedCount = justDone<number>(
  'newNotices',
  (count) => count,
  () => lookOnceMore('userNotificationsCount'),
);

/** The notices as they are by now: without those that the person has deleted, and with those that they have read. */
const asChanged = ({ notifications }: Answer): Answer => ({
  notifications: changed.readList(notifications, ({ id }) => id),
});

const note = (notice: Notification, now?: Notification) => {
  changed.note(notice.id, notice, now);
  queryClient.setQueryData<Answer>(['userNotifications'], (answer) => answer && asChanged(answer));
};

const notices = '/tarvio-notification/notification';
const tracing = false;

/** A message has told of a new notice. So there may be as many new ones again as the person had seen before. */
export const expectNewNotice = () => changedCount.allow('newNotificationsCount');

export const notificationsApi = {
  getAllNotifications: async () => {
    const { notifications } = (
      await cloudFunctions.get<{ notifications: Partial<Notification>[] }>(`${notices}/user`, {
        tracing,
        needs: { notifications: [] },
        none: { notifications: [] },
      })
    ).data;
    return asChanged({ notifications: notifications.filter(isNotification) });
  },

  getNotificationsCount: async (): Promise<Count> => {
    const { data } = await cloudFunctions.get<Count>(`${notices}/user/count`, {
      tracing,
      needs: { newNotificationsCount: 'number' },
      none: { newNotificationsCount: 0 },
    });
    return changedCount.readFields(data);
  },

  setNotificationsAsSeen: async () => {
    await cloudFunctions.post(`${notices}/user/mark-seen`, undefined, { tracing });
    const former = queryClient.getQueryData<Count>(['userNotificationsCount'])?.newNotificationsCount;
    changedCount.note('newNotificationsCount', former, 0);
    queryClient.setQueryData<Count>(['userNotificationsCount'], { newNotificationsCount: 0 });
  },

  setNotificationAsReaded: async (notice: Notification) => {
    await cloudFunctions.post(notices + path`/${notice.id}/status`, { status: 'READ' }, { tracing });
    note(notice, { ...notice, status: 'READ' });
  },

  /** If an earlier deletion had no answer, the notice may already be gone. */
  deleteNotification: async (notice: Notification) => {
    try {
      await cloudFunctions.post(notices + path`/${notice.id}/disable`, undefined, { tracing });
    } catch (error) {
      if (httpStatus(error) !== 404) throw error;
    }
    note(notice, undefined);
  },

  readAll: () => cloudFunctions.post('/read-notifications', {}, { tracing }),
};

/** One invalid record must not hide the others. */
const isNotification = (notice: Partial<Notification> | null): notice is Notification => Boolean(notice?.id);
