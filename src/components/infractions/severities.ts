import { type ColorName, colors } from '@/design-system';

type Severity = { word: string; bg: ColorName; name: ColorName; text?: ColorName };

const NEUTRAL: Severity = { word: '', bg: 'neutral_light', name: 'neutral_darkest' };

const SEVERITIES: Record<string, Severity> = {
  LEVE: { word: 'Leve', bg: 'status_success_light', name: 'status_success' },
  // These two colours are too similar for a readable text.
  MEDIA: { word: 'Média', bg: 'status_alert_light', name: 'status_alert', text: 'neutral_dark' },
  GRAVE: { word: 'Grave', bg: 'status_error_light', name: 'status_error' },
  GRAVISSIMA: { word: 'Gravíssima', bg: 'status_critical_light', name: 'status_critical' },
  AUTOSSUSPENSIVA: { ...NEUTRAL, word: 'Autossuspensiva' },
};

/** The severity of a fine in one word. Unknown codes have none, and neither has "Indisponível". */
export const typeFormatter = (type = '') => severityOf(type).word;

/** The colours of a severity: `bg` for the background, `name` for icons, `text` for texts. */
export const typeToThemeColor = (type = '') => {
  const { bg, name, text = name } = severityOf(type);
  return { bg: colors[bg], name, text };
};

const severityOf = (type: string) => SEVERITIES[type] ?? NEUTRAL;
