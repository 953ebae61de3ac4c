/** The messages of a bad connection or a refused request. They are no faults of the app, so nobody needs a report. */
const IGNORABLE = [
  'Request failed with status code 404',
  'Request failed with status code 400',
  'Request failed with status code 403',
  'Network Error',
  'Timeout',
];

export const shouldIgnoreErrorBasedOnMessage = (message?: string) => IGNORABLE.includes(message ?? '');
