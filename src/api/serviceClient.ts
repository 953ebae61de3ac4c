import { appConfig } from '@/config/appConfig';
import { createHttpClient, type HttpRequest, type HttpResponse, httpStatus } from '@/platform/http';

import { getToken } from './auth/token';
import { buildTracingHeaders, type TracingOptions } from './tracing/tracing';

type CallOptions<Body> = HttpRequest<Body> & {
  /** False where the service takes none. */
  tracing?: TracingOptions | false;
  /** Off for the few calls that go out before anybody signed in. */
  signed?: boolean;
};

let hearRefusal: () => unknown = () => undefined;

/** Has somebody hear of each call whose sign-in a service didn't accept. */
export const whenRefused = (hear: () => unknown) => {
  hearRefusal = hear;
};

/** A client of one of our own services: every call carries the bearer token and says which flow made it. */
export const createServiceClient = (baseURL: string) => {
  const http = createHttpClient(baseURL, () => appConfig.defaultHeaders);
  const call = async <Body>(
    { tracing, signed = true, ...request }: CallOptions<Body> = {},
    send: (request: HttpRequest<Body>) => Promise<HttpResponse<Body>>,
  ) => {
    const token = signed ? await getToken() : null;
    const headers = {
      ...(token ? { Authorization: `Bearer ${token}` } : undefined),
      ...(tracing !== false && buildTracingHeaders(tracing)),
      ...request.headers,
      interceptor: 'true',
    };
    const answer = await send({ ...request, headers }).catch((error) => {
      if (token && httpStatus(error) === 401) hearRefusal();
      throw error;
    });
    // What comes after its person has signed out would show somebody else their data. A phone that was locked meanwhile
    // doesn't tell, but nobody signs out on it, and what was sent has been done.
    if (token && token !== (await getToken().catch(() => token))) throw new Error('A pessoa saiu antes da resposta');
    return answer;
  };

  return {
    get: <Body>(path: string, options?: CallOptions<Body>) => call(options, (request) => http.get<Body>(path, request)),
    post: <Body>(path: string, body?: unknown, options?: CallOptions<Body>) =>
      call(options, (request) => http.post<Body>(path, body, request)),
    put: <Body>(path: string, body?: unknown, options?: CallOptions<Body>) =>
      call(options, (request) => http.put<Body>(path, body, request)),
    delete: <Body>(path: string, options?: CallOptions<Body>) =>
      call(options, (request) => http.delete<Body>(path, request)),
  };
};

export const cloudFunctions = createServiceClient(appConfig.baseUrl);
export const gateway = createServiceClient(appConfig.gatewayUrl);
export const services = createServiceClient(appConfig.servicesBaseUrl);
