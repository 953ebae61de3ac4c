import type { IconName } from './Icons';
import { type StatusColors, statusColors } from './statusColors';
import type { ColorName } from './theme';

export type TipType = keyof typeof tipColors;

/** `alertIcon` is for an alert that brings no icon of its own. */
type TipColors = { background: ColorName; border: ColorName; text: ColorName; icon: ColorName; alertIcon: IconName };

const ofStatus = ({ solid, pale, onPale }: StatusColors, alertIcon: IconName): TipColors => ({
  background: pale,
  border: solid,
  text: onPale,
  icon: solid,
  alertIcon,
});

export const tipColors = {
  SUCCESS: ofStatus(statusColors.SUCCESS, 'Check'),
  ATTENTION: { ...ofStatus(statusColors.ATTENTION, 'Ajuda'), icon: 'neutral_dark' },
  ALERT: ofStatus(statusColors.ALERT, 'Alerta'),
  ERROR: ofStatus(statusColors.ERROR, 'Fechar'),
  CRITICAL: ofStatus(statusColors.CRITICAL, 'Warning'),
  INFO: ofStatus(statusColors.INFO, 'Favorito'),
  NEUTRAL: {
    background: 'transparent',
    border: 'brand_secondary',
    text: 'neutral_darkest',
    icon: 'status_success',
    alertIcon: 'Info',
  },
  DISABLED: {
    background: 'status_disabled_light',
    border: 'status_disabled',
    text: 'neutral_dark',
    icon: 'status_disabled',
    alertIcon: 'Info',
  },
} satisfies Record<string, TipColors>;
