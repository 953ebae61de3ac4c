import { cloudFunctions } from '../serviceClient';

export const notificationsApi = {
  getNotificationsCount: () =>
    cloudFunctions.get<{ newNotificationsCount: number }>('/tarvio-notification/notification/user/count', {
      needs: { newNotificationsCount: 'number' },
    }),
};
