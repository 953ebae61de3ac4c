/** The one way to speak HTTP: a client a service, JSON both ways, and errors that carry the answer. */

export type HttpResponse<Body> = { status: number; data: Body };

export type HttpRequest = {
  headers?: Record<string, string>;
  /** Milliseconds after which the request counts as lost; none waits as long as the network does. */
  timeout?: number;
  /** "bytes" gives the answer's raw bytes. */
  responseType?: 'json' | 'bytes';
  /** "no-store" passes over copies of earlier answers. */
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

export const httpStatus = (error: unknown) => (error instanceof HttpError ? error.response?.status : undefined);

/** The client of one service. The default headers are for our own: services of others get none. */
export const createHttpClient = (baseURL: string, defaults: () => Record<string, string> = () => ({})) => {
  const send = async <Body>(method: string, path: string, body: unknown, options: HttpRequest = {}) => {
    const request = { method, path, body };
    const abort = options.timeout ? new AbortController() : undefined;
    const timer = abort && setTimeout(() => abort.abort(), options.timeout);
    try {
      const answer = await fetch(baseURL + path, {
        method,
        headers: { ...defaults(), ...contentType(body), ...options.headers },
        body: toWire(body),
        signal: abort?.signal,
        cache: options.cache,
      });
      const response = { status: answer.status, data: (await readBody(answer, options)) as Body };
      if (answer.ok) return response;
      throw new HttpError(`Request failed with status code ${answer.status}`, request, response);
    } catch (error) {
      throw error instanceof HttpError ? error : new HttpError('Network Error', request);
    } finally {
      clearTimeout(timer);
    }
  };

  return {
    get: <Body = unknown>(path: string, options?: HttpRequest) => send<Body>('GET', path, undefined, options),
    post: <Body = unknown>(path: string, body?: unknown, options?: HttpRequest) =>
      send<Body>('POST', path, body, options),
    put: <Body = unknown>(path: string, body?: unknown, options?: HttpRequest) =>
      send<Body>('PUT', path, body, options),
    patch: <Body = unknown>(path: string, body?: unknown, options?: HttpRequest) =>
      send<Body>('PATCH', path, body, options),
    delete: <Body = unknown>(path: string, options?: HttpRequest) => send<Body>('DELETE', path, undefined, options),
  };
};

/** Writes a path or an address whose inserted pieces can't change its shape. */
export const path = (texts: TemplateStringsArray, ...pieces: unknown[]) =>
  texts.reduce((whole, text, index) => whole + encodeURIComponent(String(pieces[index - 1])) + text);

const isForm = (body: unknown) => typeof FormData !== 'undefined' && body instanceof FormData;

const contentType = (body: unknown): Record<string, string> =>
  body === undefined || isForm(body) ? {} : { 'Content-Type': 'application/json' };

const toWire = (body: unknown) =>
  body === undefined ? undefined : isForm(body) ? (body as FormData) : JSON.stringify(body);

const readBody = async (answer: Response, { responseType }: HttpRequest) => {
  if (responseType === 'bytes' && answer.ok) return new Uint8Array(await answer.arrayBuffer());
  const text = await answer.text();
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};
