import { TooltipNotification } from '@/components/notices/TooltipNotification';
import { colors, LogoTarvio, Row } from '@/design-system';

import { HomeHeaderButton } from './HomeHeaderButton';

type HeaderButtonsProps = { notificationsCount?: number; isHomeIpva: boolean };

/** The buttons at the top of Home. The bubble at the notices covers the content below it. */
export const HeaderButtons = ({ notificationsCount, isHomeIpva }: HeaderButtonsProps) => (
  <Row alignItems="center" justifyContent="space-between" zIndex={1}>
    <LogoTarvio fill={isHomeIpva ? colors.neutral_darkest : colors.neutral_white} />
    <Row justifyContent="space-between" minWidth={112} style={{ gap: 16 }}>
      <TooltipNotification text="Novo aviso" nofiticationsCount={notificationsCount}>
        <HomeHeaderButton option="notifications" notificationsCount={notificationsCount} ipvaExperience={isHomeIpva} />
      </TooltipNotification>
      <HomeHeaderButton ipvaExperience={isHomeIpva} />
    </Row>
  </Row>
);
