import type { UseCase } from './useCases';

/** Names the flow of a request. Requests that belong together have the same `transactionId`. */
export type TracingOptions = { useCase?: UseCase | null; transactionId?: string | null };

const SYMBOLS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz-';

export const getTransactionId = () =>
  Array.from({ length: 21 }, () => SYMBOLS[Math.floor(Math.random() * SYMBOLS.length)]).join('');

export const buildTracingHeaders = (tracing?: TracingOptions | null) => ({
  'x-tarvio-transaction-id': tracing?.transactionId ?? getTransactionId(),
  'x-tarvio-use-case': tracing?.useCase ?? 'UNKNOWN',
  'x-tarvio-channel': 'APP_TARVIO',
});
