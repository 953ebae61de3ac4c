const DAY = 86_400_000;

/** A calendar day counted from today, so that nothing in the seed goes stale. */
export const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString().slice(0, 10);

export const thisYear = () => new Date().getFullYear();
