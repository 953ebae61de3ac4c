import type { ColorName } from './theme';

export const StatusTypesArray = ['SUCCESS', 'ATTENTION', 'ALERT', 'ERROR', 'CRITICAL', 'INFO'] as const;

export type StatusType = (typeof StatusTypesArray)[number];

/** The colours of a status: a strong and a pale one, each with the colour for a text on it. */
export type StatusColors = { solid: ColorName; pale: ColorName; onSolid: ColorName; onPale: ColorName };

export const statusColors: Record<StatusType, StatusColors> = {
  SUCCESS: {
    solid: 'status_success',
    pale: 'status_success_light',
    onSolid: 'status_success_light',
    onPale: 'status_success',
  },
  ATTENTION: {
    solid: 'status_attention',
    pale: 'status_attention_light',
    onSolid: 'neutral_dark',
    onPale: 'neutral_dark',
  },
  // Its own two colours are too similar for a readable text.
  ALERT: { solid: 'status_alert', pale: 'status_alert_light', onSolid: 'neutral_darkest', onPale: 'neutral_dark' },
  ERROR: { solid: 'status_error', pale: 'status_error_light', onSolid: 'status_error_light', onPale: 'status_error' },
  CRITICAL: {
    solid: 'status_critical',
    pale: 'status_critical_light',
    onSolid: 'status_critical_light',
    onPale: 'status_critical',
  },
  INFO: { solid: 'status_info', pale: 'status_info_light', onSolid: 'status_info_light', onPale: 'status_info' },
};

/** For elements without a status, and for values that only the server knows. */
export const neutralColors: StatusColors = {
  solid: 'neutral_dark',
  pale: 'neutral_lightest',
  onSolid: 'neutral_white',
  onPale: 'neutral_dark',
};

export const colorsOfStatus = (type: string | undefined) =>
  (statusColors as Partial<Record<string, StatusColors>>)[type ?? ''] ?? neutralColors;
