import type { Notification } from '@/api/notification/notificationsApi';
import { getNotificationsConfig } from '@/config/notifications';
import { type ColorName, colors, type IconName, ShapeIcon } from '@/design-system';

const STATUSES = ['SUCCESS', 'ATTENTION', 'ALERT', 'ERROR', 'CRITICAL', 'INFO'];

/** The icon shows a notice's topic, and the colour its importance. */
export const NoticeIcon = ({ notice: { theme = 'DEFAULT', themeStatus = '' } }: { notice: Notification }) => {
  const { themes } = getNotificationsConfig();
  const icon = (themes[theme]?.icon || themes.DEFAULT?.icon || 'Estrela') as IconName;
  const status = STATUSES.includes(themeStatus) ? themeStatus.toLowerCase() : 'info';
  return (
    <ShapeIcon
      icon={icon}
      background={colors[`status_${status}_light` as ColorName]}
      iconColor={colors[`status_${status}` as ColorName]}
      width={48}
      height={48}
      iconSize={24}
    />
  );
};
