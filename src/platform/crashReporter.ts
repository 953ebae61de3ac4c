import { HttpError } from './http';

/**
 * The one place that reports errors. Says where it happened and what kind of failure it was; an answer's body,
 * headers and query string can hold somebody's data and stay out.
 */
export const reportError = (place: string, error?: unknown) => {
  console.error(error === undefined ? place : `${place}: ${describeError(error)}`);
};

export const describeError = (error: unknown) => {
  if (error instanceof HttpError) {
    const { method, path } = error.request;
    return `${error.message} (${method} ${path.split('?')[0]})`;
  }
  return error instanceof Error ? `${error.name}: ${error.message}` : 'erro desconhecido';
};
