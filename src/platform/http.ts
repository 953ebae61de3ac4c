import { parseAnswer } from '@/utils/json';

import { hasOutlivedLeaving } from './leaving';
import { findMissing, type Needs, asNeeded } from './needs';
import { learnTime } from './servicesClock';

/** The only way to speak HTTP: one client for each service, JSON in both directions, and errors that hold the answer. */

export type HttpResponse<Body> = { status: number; data: Body };

export type HttpRequest<Body = unknown> = {
  headers?: Record<string, string>;
  /**
   * The milliseconds after which the request counts as lost. For requests that send or fetch too much for the usual limit.
   */
  timeout?: number;
  /** Ends the request when the person no longer waits for it. */
  signal?: AbortSignal;
  /** "bytes" gives the answer's raw bytes. */
  responseType?: 'json' | 'bytes';
  /** The data that the app can't do without. An answer without them counts as a failure. */
  needs?: Needs<NonNullable<Body>>;
  /**
   * The data for something that may not exist. Services say "there is none" in several ways: without any content, with
   * `null`, or with an empty list or record. Each of them becomes this value. Leave it out where the answer decides whether
   * something is gone or may be sent again: only the list itself can tell that.
   */
  none?: Body;
  /** The same where a service also says it with a 404. Elsewhere that is a failure: a gateway that misses a service says it. */
  notFound?: Body;
  /** In a browser, "no-store" ignores copies of earlier answers. */
  cache?: RequestCache;
};

export class HttpError extends Error {
  constructor(
    message: string,
    readonly request: { method: string; path: string; body?: unknown },
    readonly response?: HttpResponse<unknown>,
  ) {
    super(message);
    this.name = 'HttpError';
  }
}

/** People don't look at a loader for longer. */
const LONGEST_WAIT = 45_000;

const TIMEOUT = 'Timeout';

/** The request reached its time limit. Another try would do the same. */
export const isTimeout = (error: unknown) => error instanceof HttpError && error.message === TIMEOUT;

export const httpStatus = (error: unknown) => (error instanceof HttpError ? error.response?.status : undefined);

/** The client of one service. The default headers are only for our own services. */
export const createHttpClient = (baseURL: string, defaults?: () => Record<string, string>) => {
  const send = async <Body>(method: string, path: string, body: unknown, options: HttpRequest<Body> = {}) => {
    const request = { method, path, body };
    const abort = new AbortController();
    const stop = () => abort.abort();
    const timer = setTimeout(stop, options.timeout ?? LONGEST_WAIT);
    options.signal?.addEventListener('abort', stop);
    if (options.signal?.aborted) stop();
    const sentAt = Date.now();
    try {
      const answer = await fetch(baseURL + path, {
        method,
        headers: { ...defaults?.(), ...contentType(body), ...options.headers },
        body: toWire(body),
        signal: abort.signal,
        cache: options.cache,
      });
      // A cache may have kept the answer to a GET for days.
      if (defaults && method !== 'GET') learnTime(answer.headers.get('date'), sentAt);
      const response = { status: answer.status, data: (await readBody(answer, options)) as Body };
      const isNone = answer.ok && isEmpty(response.data);
      const none = isNone ? options.none : answer.status === 404 ? options.notFound : undefined;
      if (none !== undefined) return { ...response, data: none };
      if (!answer.ok) throw new HttpError(`Request failed with status code ${answer.status}`, request, response);
      const missing = findMissing(asNeeded(response.data, options.needs), options.needs);
      if (missing) throw new HttpError(`Answer without ${missing}`, request, { ...response, status: BAD_ANSWER });
      return response;
    } catch (error) {
      if (error instanceof HttpError) throw error;
      const isEndedByLeaving = !abort.signal.aborted && (await hasOutlivedLeaving(sentAt));
      // Asking again does no harm. For anything else, the caller has to find out whether it was done.
      if (isEndedByLeaving && method === 'GET') return await send(method, path, body, options);
      throw new HttpError(abort.signal.aborted ? TIMEOUT : 'Network Error', request);
    } finally {
      clearTimeout(timer);
      options.signal?.removeEventListener('abort', stop);
    }
  };

  return {
    get: <Body = unknown>(path: string, options?: HttpRequest<Body>) => send<Body>('GET', path, undefined, options),
    post: <Body = unknown>(path: string, body?: unknown, options?: HttpRequest<Body>) =>
      send<Body>('POST', path, body, options),
    put: <Body = unknown>(path: string, body?: unknown, options?: HttpRequest<Body>) =>
      send<Body>('PUT', path, body, options),
    patch: <Body = unknown>(path: string, body?: unknown, options?: HttpRequest<Body>) =>
      send<Body>('PATCH', path, body, options),
    delete: <Body = unknown>(path: string, options?: HttpRequest<Body>) =>
      send<Body>('DELETE', path, undefined, options),
  };
};

const isEmpty = (data: unknown) => !data || (typeof data === 'object' && Object.keys(data).length === 0);

/** A gateway answers so if the service behind it answered nonsense. Nobody takes it for a refusal. */
const BAD_ANSWER = 502;

/** Writes a path or an address. The inserted pieces are encoded, so they can't change its shape. */
export const path = (texts: TemplateStringsArray, ...pieces: unknown[]) =>
  texts.reduce((whole, text, index) => whole + encodeURIComponent(String(pieces[index - 1])) + text);

const isForm = (body: unknown) => typeof FormData !== 'undefined' && body instanceof FormData;

const contentType = (body: unknown): Record<string, string> =>
  body === undefined || isForm(body) ? {} : { 'Content-Type': 'application/json' };

const toWire = (body: unknown) =>
  body === undefined ? undefined : isForm(body) ? (body as FormData) : JSON.stringify(body);

const readBody = async (answer: Response, { responseType }: Pick<HttpRequest, 'responseType'>) => {
  if (responseType === 'bytes' && answer.ok) return new Uint8Array(await answer.arrayBuffer());
  const text = await answer.text();
  try {
    return parseAnswer(text);
  } catch {
    return text;
  }
};
