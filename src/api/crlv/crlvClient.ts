import { path } from '@/platform/http';

import { justDone } from '../justDone';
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

const nameOf = ({ plate, year }: CrlvRecord) => `${plate} ${year}`;

// Nobody waits for the service: a deleted document is gone at once.
const deleted = justDone<CrlvRecord>('crlvs', nameOf, () => undefined);

export const crlvClient = {
  /** `hasSome`: the app knows of documents. Then an empty answer doesn't prove that they are gone. */
  fetchCrlvs: async (tracing?: TracingOptions, hasSome = false) => {
    const { data } = await gateway.get<CrlvRecord[]>('/v2/me/ecrlvs', {
      tracing,
      needs: [{ plate: 'string', year: 'number', status: 'string' }],
      none: hasSome ? undefined : [],
    });
    return deleted.readList(data, nameOf);
  },

  /** A temporary address of the document's PDF. */
  fetchCrlv: async (plate: string, year: number, tracing?: TracingOptions) =>
    (
      await gateway.get<{ url: string }>(path`/v2/me/${plate}/${year}/ecrlv`, {
        tracing,
        needs: { url: 'string' },
      })
    ).data,

  deleteCrlv: async (crlv: CrlvRecord, tracing?: TracingOptions) => {
    await gateway.delete(path`/me/${crlv.plate}/${crlv.year}/ecrlv`, { tracing });
    deleted.note(nameOf(crlv), crlv, undefined);
  },
};
