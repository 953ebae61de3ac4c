import { path } from '@/platform/http';

import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/** One digital vehicle document. */
export type CrlvRecord = {
  plate: string;
  /** The year of its licensing. */
  year: number;
  status: 'UP_TO_DATE' | 'HAS_OVERDUE' | 'PROCESSING';
  model?: string;
};

export const crlvClient = {
  fetchCrlvs: async (tracing?: TracingOptions) =>
    (
      await gateway.get<CrlvRecord[]>('/v2/me/ecrlvs', {
        tracing,
        needs: [{ plate: 'string', year: 'number', status: 'string' }],
      })
    ).data,

  /** A temporary address of the document's PDF. */
  fetchCrlv: async (plate: string, year: number, tracing?: TracingOptions) =>
    (
      await gateway.get<{ url: string }>(path`/v2/me/${plate}/${year}/ecrlv`, {
        tracing,
        needs: { url: 'string' },
      })
    ).data,

  deleteCrlv: async (plate: string, year: number, tracing?: TracingOptions) => {
    await gateway.delete(path`/me/${plate}/${year}/ecrlv`, { tracing });
  },
};
