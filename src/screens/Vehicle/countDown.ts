/** The countdown starts this many days before the licensing is due. */
const WINDOW = 90;

export const getTextFromDueDate = (days: number) => {
  if (days < 0) return 'Vencido';
  return ['Vence hoje', 'Vence amanhã'][days] ?? `Vence em ${days} dias`;
};

/** The name of the bar's colours in the theme. */
export const getBgProgressFromDueDate = (days: number) => {
  if (days < 0) return 'error';
  return days <= WINDOW / 2 ? 'attention' : 'success';
};

/** The part of the time that is over, in percent. */
export const getProgressFromDueDate = (days: number) =>
  Math.min(100, Math.max(0, Math.round((1 - days / WINDOW) * 100)));
