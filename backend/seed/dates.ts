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

export const thisYear = () => new Date().getFullYear();
