/** Days counted from today, so that nothing in the seed goes stale. */

const dayFromNow = (days: number) => {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return date;
};

const twoDigits = (part: number) => String(part).padStart(2, '0');

/** As the services write a day: "2027-01-09". */
export const inDays = (days: number) => {
  const date = dayFromNow(days);
  return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
};

/** As people write it: "09/01/2027". */
export const inDaysShown = (days: number) => inDays(days).split('-').reverse().join('/');

export const yearIn = (days: number) => Number(inDays(days).slice(0, 4));

/** The year whose IPVA is being paid: its first instalments are due in January. */
export const ipvaYear = () => yearIn(20);

/** When a vehicle that owes no licensing has to be licensed next, in days. */
export const NEXT_LICENSING = 200;

/** The year that such a vehicle was last licensed for. */
export const lastLicensed = () => yearIn(NEXT_LICENSING) - 1;
