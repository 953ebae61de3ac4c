import { type ColorName, colors } from '@/design-system';

type Severity = { word: string; bg: ColorName; name: ColorName; text?: ColorName };

const NEUTRAL: Severity = { word: '', bg: 'neutral_light', name: 'neutral_darkest' };

const SEVERITIES: Record<string, Severity> = {
  LEVE: { word: 'Leve', bg: 'status_success_light', name: 'status_success' },
  // Its two colours are too close to each other for a text.
  MEDIA: { word: 'Média', bg: 'status_alert_light', name: 'status_alert', text: 'neutral_dark' },
  GRAVE: { word: 'Grave', bg: 'status_error_light', name: 'status_error' },
  GRAVISSIMA: { word: 'Gravíssima', bg: 'status_critical_light', name: 'status_critical' },
  AUTOSSUSPENSIVA: { ...NEUTRAL, word: 'Autossuspensiva' },
};

/** How grave a fine is, in a word. A code that nobody knows has none, as "Indisponível" has none. */
export const typeFormatter = (type = '') => severityOf(type).word;

/** The colours of a severity: `bg` behind it, `name` for its marks, `text` for what is read. */
export const typeToThemeColor = (type = '') => {
  const { bg, name, text = name } = severityOf(type);
  return { bg: colors[bg], name, text };
};

const severityOf = (type: string) => SEVERITIES[type] ?? NEUTRAL;
