import { shouldIgnoreErrorBasedOnMessage } from '@/utils/ignorableErrors';

import { HttpError } from './http';
import { sendOutside } from './outsideService';
import { onUncaughtError } from './uncaughtErrors';

/**
 * The one place that reports errors. Says where it happened and what kind of failure it was; an answer's body,
 * headers and query string can hold somebody's data and stay out.
 */
export const reportError = (place: string, error?: unknown, isFatal = false) => {
  const message = error === undefined ? place : `${place}: ${describeError(error)}`;
  write(message);
  if (error instanceof Error && shouldIgnoreErrorBasedOnMessage(error.message)) return;
  send({ message, place, error, isFatal });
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
  onUncaughtError((error, isFatal) => {
    reportError('Erro não tratado', error, isFatal);
    return isFatal ? service?.flush() : undefined;
  });
  const original = console.error;
  write = original;
  console.error = (...values: unknown[]) => {
    original(...values);
    const [first] = values;
    if (first instanceof Error && shouldIgnoreErrorBasedOnMessage(first.message)) return;
    const message = values.map((value) => (typeof value === 'string' ? value : describeError(value))).join(' ');
    send({ message, error: values.find((value) => value instanceof Error) });
  };
};

/** Whose errors these are, if anybody's. */
export const setCrashReporterUser = (userName?: string) => {
  session.userName = userName;
  service?.setUser(userName);
};

export type CrashReport = {
  message: string;
  /** Reports of the same place are of the same fault. Of what others write to the console only the message tells. */
  place?: string;
  /** Tells where in the code it was. Only the message may be passed on of what it says. */
  error?: unknown;
  /** The phone ends the app over it. */
  isFatal?: boolean;
};

export type CrashService = {
  report: (report: CrashReport) => void;
  setUser: (userName?: string) => void;
  /** Ends once all reports lie where the end of the app doesn't reach them. */
  flush: () => PromiseLike<unknown>;
};

/** Hands the reports to the service of an account that the build names, with those that were there before it. */
export const setCrashService = (open: (environment?: string) => CrashService) => {
  service = open(session.environment);
  service.setUser(session.userName);
  early.splice(0).forEach(service.report);
};

/** Has that service fetched once there is something to report: most pages never need it. */
export const fetchCrashServiceLate = (fetchService: () => Promise<unknown>) => {
  fetchIt = () => void fetchService().catch(() => undefined);
  if (early.length) fetchIt();
};

const session: { environment?: string; userName?: string } = {};

let service: CrashService | undefined;
const early: CrashReport[] = [];
let fetchIt: (() => void) | undefined;

let write = (message: string) => console.error(message);

const send = (report: CrashReport) => {
  if (report.message.includes('Non-Error')) return;
  const message = report.message.replaceAll(/(https?:\/\/[^\s?]+)\?\S*/g, '$1');
  if (!process.env.EXPO_PUBLIC_SENTRY_DSN) sendOutside('sentry', { message, ...session });
  else if (service) service.report({ ...report, message });
  else {
    early.push({ ...report, message });
    fetchIt?.();
  }
};
