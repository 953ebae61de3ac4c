import { backend } from './backend';

/** A report about a request that failed or got no answer. */
const FAILED_REQUEST = /\((GET|POST|PUT|PATCH|DELETE) |\b(HttpError|NotKnownYet|Network Error)\b/;

const expected: RegExp[] = [];

/**
 * Names reports that the tests of this file cause on purpose, so that they aren't printed. Failed requests to a back end
 * with faults need no name.
 */
export const expectErrors = (...texts: RegExp[]) => void expected.push(...texts);

export const isExpectedError = (text: string) =>
  (backend.faults.length > 0 && FAILED_REQUEST.test(text)) || expected.some((one) => one.test(text));
