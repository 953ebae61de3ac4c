import { appConfig } from '@/config/appConfig';
import { reportError } from '@/platform/crashReporter';
import { createHttpClient, type HttpRequest, type HttpResponse, httpStatus } from '@/platform/http';

import { getToken } from './auth/token';
import { buildTracingHeaders, type TracingOptions } from './tracing/tracing';

type CallOptions<Body> = HttpRequest<Body> & {
  /** False if the service doesn't accept it. */
  tracing?: TracingOptions | false;
  /** False for the few requests before the sign-in. */
  signed?: boolean;
};

let hearRefusal: () => unknown = () => undefined;

/** Sets the function that is called whenever a service refuses the person's sign-in. */
export const whenRefused = (hear: () => unknown) => {
  hearRefusal = hear;
};

/**
 * Reports that the app couldn't save something by itself. A refused sign-in is no fault: the person may just have deleted
 * their account in another window. `whenRefused` looks into it.
 */
export const reportUnlessRefused = (place: string, error: unknown) => {
  if (httpStatus(error) !== 401) reportError(place, error);
};

/** A client for one of our own services. Each request has the sign-in token and the name of its flow. */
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
    // If the person has signed out meanwhile, the next person must not see this answer. A locked phone can't read the
    // token. But nobody signs out on a locked phone, so the answer is valid then.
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
