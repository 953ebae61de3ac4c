/** The countdown begins that many days before the licensing is due. */
const WINDOW = 90;

export const getTextFromDueDate = (days: number) => {
  if (days < 0) return 'Vencido';
  return ['Vence hoje', 'Vence amanhã'][days] ?? `Vence em ${days} dias`;
};

/** The family of theme colours for the bar. */
export const getBgProgressFromDueDate = (days: number) => {
  if (days < 0) return 'error';
  return days <= WINDOW / 2 ? 'attention' : 'success';
};

/** How much of the time is over, in percent. */
export const getProgressFromDueDate = (days: number) =>
  Math.min(100, Math.max(0, Math.round((1 - days / WINDOW) * 100)));
