import { colors } from '@/design-system';

/** The colours of the licence's points: `bg` behind the icon and in the progress bar, `icon` on it. */
export const getStatusColorV2 = (status?: string) => {
  const [bg, icon] = COLORS[status ?? ''] ?? [colors.neutral_lightest, colors.neutral_dark];
  return { bg, icon };
};

const COLORS: Record<string, [bg: string, icon: string]> = {
  OK: [colors.status_success, colors.status_success_light],
  CRITICAL: [colors.status_critical, colors.status_critical_light],
  ALERT: [colors.status_alert, colors.status_alert_light],
  ERROR: [colors.status_error, colors.status_error_light],
  ATTENTION: [colors.status_attention, colors.status_attention_light],
};
