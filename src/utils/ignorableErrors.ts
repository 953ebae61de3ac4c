/** What a bad connection or a refused request says of itself: no fault of the app's, so nobody needs a report of it. */
const IGNORABLE = [
  'Request failed with status code 404',
  'Request failed with status code 400',
  'Request failed with status code 403',
  'Network Error',
  'Timeout',
];

export const shouldIgnoreErrorBasedOnMessage = (message?: string) => IGNORABLE.includes(message ?? '');
