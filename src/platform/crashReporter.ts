import { shouldIgnoreErrorBasedOnMessage } from '@/utils/ignorableErrors';

import { HttpError } from './http';
import { sendOutside } from './outsideService';
import { onUncaughtError } from './uncaughtErrors';

/**
 * The one place that reports errors. Says where it happened and what kind of failure it was; an answer's body,
 * headers and query string can hold somebody's data and stay out.
 */
export const reportError = (place: string, error?: unknown) => {
  const message = error === undefined ? place : `${place}: ${describeError(error)}`;
  write(message);
  if (!(error instanceof Error && shouldIgnoreErrorBasedOnMessage(error.message))) send(message);
};

export const describeError = (error: unknown) => {
  if (error instanceof HttpError) {
    const { method, path } = error.request;
    // Whoever has the whole address of a document can read it.
    const place = /^https?:\/\/[^/?]+/.exec(path)?.[0] ?? withoutPerson(path.split('?')[0]!);
    return `${error.message} (${method} ${place})`;
  }
  // A parser quotes what it couldn't read.
  if (error instanceof SyntaxError) return error.name;
  return error instanceof Error ? `${error.name}: ${error.message}` : 'erro desconhecido';
};

/** Some services name a person in the address itself, by their phone, CPF, e-mail or plate. */
const withoutPerson = (path: string) =>
  path.replaceAll(/\/(\+?\d{10,}|[^/]*(@|%40)[^/]*|[a-z]{3}-?\d[a-z\d]\d{2})(?=\/|$)/gi, '/…');

/** From here on what nobody caught, and what libraries write to the console as errors, is reported too. */
export const startCrashReporter = (environment: string) => {
  session.environment = environment;
  onUncaughtError((error) => reportError('Erro não tratado', error));
  const original = console.error;
  write = original;
  console.error = (...values: unknown[]) => {
    original(...values);
    const [first] = values;
    if (first instanceof Error && shouldIgnoreErrorBasedOnMessage(first.message)) return;
    send(values.map((value) => (typeof value === 'string' ? value : describeError(value))).join(' '));
  };
};

/** Whose errors these are, if anybody's. */
export const setCrashReporterUser = (userName?: string) => {
  session.userName = userName;
};

const session: { environment?: string; userName?: string } = {};

let write = (message: string) => console.error(message);

const send = (message: string) => {
  if (message.includes('Non-Error')) return;
  sendOutside('sentry', { message: message.replaceAll(/(https?:\/\/[^\s?]+)\?\S*/g, '$1'), ...session });
};
