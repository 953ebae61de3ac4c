import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/** One digital vehicle document. */
export type CrlvRecord = {
  plate: string;
  /** The licensing year that it covers. */
  year: number;
  status: 'UP_TO_DATE' | 'HAS_OVERDUE' | 'PROCESSING';
  model?: string;
};

export const crlvClient = {
  fetchCrlvs: async (tracing?: TracingOptions) =>
    (await gateway.get<CrlvRecord[]>('/v2/me/ecrlvs', { tracing, needs: [{ plate: 'string' }] })).data,
};
