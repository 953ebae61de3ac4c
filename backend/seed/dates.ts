/** Days are counted from today, so that the seed's dates never get old. */

const dayFromNow = (days: number) => {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return date;
};

const twoDigits = (part: number) => String(part).padStart(2, '0');

/** In the services' form: "2027-01-09". */
export const inDays = (days: number) => {
  const date = dayFromNow(days);
  return [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-');
};

/** In the form for people: "09/01/2027". */
export const inDaysShown = (days: number) => inDays(days).split('-').reverse().join('/');

export const yearIn = (days: number) => Number(inDays(days).slice(0, 4));

/** The year whose IPVA is being paid: its first instalments are due in January. */
export const ipvaYear = () => yearIn(20);

/** For a vehicle that owes no licensing: the days until its next licensing. */
export const NEXT_LICENSING = 200;

/** The year of the last licensing of such a vehicle. */
export const lastLicensed = () => yearIn(NEXT_LICENSING) - 1;
