/** The calendar day of an ISO text as dd/mm/yyyy, whatever time zone the phone is in; "-" for anything else. */
export const dateFormatter = (iso: unknown) => {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})/.exec(String(iso)) ?? [];
  return year ? `${day}/${month}/${year}` : '-';
};
