import { backend } from './backend';

/** A report of a request that failed, or that got no answer. */
const FAILED_REQUEST = /\((GET|POST|PUT|PATCH|DELETE) |\b(HttpError|NotKnownYet|Network Error)\b/;

const expected: RegExp[] = [];

/** Names reports that the tests of this file provoke: they aren't printed. Those of a back end that has to fail need no name. */
export const expectErrors = (...texts: RegExp[]) => void expected.push(...texts);

export const isExpectedError = (text: string) =>
  (backend.faults.length > 0 && FAILED_REQUEST.test(text)) || expected.some((one) => one.test(text));
