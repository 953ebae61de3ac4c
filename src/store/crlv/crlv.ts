import { setUserProperties } from '@/analytics/analytics';
import { crlvClient, type CrlvRecord } from '@/api/crlv/crlvClient';
import type { TracingOptions } from '@/api/tracing/tracing';

import { announced } from '../announced';
import { reducerOf } from '../reducer';
import type { Thunk } from '../store';

export type CrlvState = { crlvs: CrlvRecord[]; isLoadingCrlv: boolean };

export type CrlvAction =
  | { type: 'FETCH_CRLV_START' | 'FETCH_CRLV_ERROR' }
  | { type: 'FETCH_CRLV_SUCCESS'; crlvs: CrlvRecord[] };

/** The person's digital vehicle documents, of all their vehicles. */
export const crlv = reducerOf<CrlvState, CrlvAction>(
  { crlvs: [], isLoadingCrlv: false },
  {
    FETCH_CRLV_START: (state) => ({ ...state, isLoadingCrlv: true }),
    FETCH_CRLV_SUCCESS: (_, { crlvs }) => ({ crlvs, isLoadingCrlv: false }),
    FETCH_CRLV_ERROR: (state) => ({ ...state, isLoadingCrlv: false }),
  },
);

/** Never fails: without an answer the documents known so far stay. */
export const fetchCrlvs =
  (tracing?: TracingOptions): Thunk<Promise<CrlvRecord[] | undefined>> =>
  async (dispatch) =>
    dispatch(
      announced('FETCH_CRLV', async () => {
        const crlvs = await crlvClient.fetchCrlvs(tracing);
        setUserProperties({ NUMERO_DE_CRLVS: crlvs.length });
        dispatch({ type: 'FETCH_CRLV_SUCCESS', crlvs });
        return crlvs;
      }),
    ).catch(() => undefined);
