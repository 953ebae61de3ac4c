import { appConfig } from '@/config/appConfig';
import { createHttpClient, type HttpRequest } from '@/platform/http';

import { getToken } from './auth/token';
import { buildTracingHeaders, type TracingOptions } from './tracing/tracing';

type CallOptions = HttpRequest & {
  tracing?: TracingOptions;
  /** Off for the few calls that go out before anybody signed in. */
  signed?: boolean;
};

/** A client of one of our own services: every call carries the bearer token and says which flow made it. */
export const createServiceClient = (baseURL: string) => {
  const http = createHttpClient(baseURL, () => appConfig.defaultHeaders);
  const withHeaders = async ({ tracing, signed = true, ...request }: CallOptions = {}) => {
    const token = signed ? await getToken() : null;
    return {
      ...request,
      headers: {
        ...(token ? { Authorization: `Bearer ${token}` } : undefined),
        ...buildTracingHeaders(tracing),
        ...request.headers,
      },
    };
  };

  return {
    get: async <Body>(path: string, options?: CallOptions) => http.get<Body>(path, await withHeaders(options)),
    post: async <Body>(path: string, body?: unknown, options?: CallOptions) =>
      http.post<Body>(path, body, await withHeaders(options)),
    put: async <Body>(path: string, body?: unknown, options?: CallOptions) =>
      http.put<Body>(path, body, await withHeaders(options)),
    delete: async <Body>(path: string, options?: CallOptions) => http.delete<Body>(path, await withHeaders(options)),
  };
};

export const cloudFunctions = createServiceClient(appConfig.baseUrl);
export const gateway = createServiceClient(appConfig.gatewayUrl);
