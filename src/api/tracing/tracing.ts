import type { UseCase } from './useCases';

/** Says which flow made a request, and which requests belong together. */
export type TracingOptions = { useCase?: UseCase | null; transactionId?: string | null };

const SYMBOLS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz-';

export const getTransactionId = () =>
  Array.from({ length: 21 }, () => SYMBOLS[Math.floor(Math.random() * SYMBOLS.length)]).join('');

export const buildTracingHeaders = (tracing?: TracingOptions | null) => ({
  'x-tarvio-transaction-id': tracing?.transactionId ?? getTransactionId(),
  'x-tarvio-use-case': tracing?.useCase ?? 'UNKNOWN',
  'x-tarvio-channel': 'APP_TARVIO',
});
