import type { CrlvRecord } from '@/api/crlv/crlvClient';

import { reducerOf } from '../reducer';

export type CrlvState = {
  crlvs: CrlvRecord[];
  isLoadingCrlv: boolean;
  /** Once true, `crlvs` holds all documents. Until then it is empty and says nothing. */
  hasLoadedCrlv: boolean;
  /** The last request that has ended failed. */
  hasFailedCrlv: boolean;
};

export type CrlvAction =
  | { type: 'FETCH_CRLV_START' | 'FETCH_CRLV_ERROR' }
  | { type: 'FETCH_CRLV_SUCCESS'; crlvs: CrlvRecord[] };

/** The person's digital vehicle documents, of all their vehicles. */
export const crlv = reducerOf<CrlvState, CrlvAction>(
  { crlvs: [], isLoadingCrlv: false, hasLoadedCrlv: false, hasFailedCrlv: false },
  {
    FETCH_CRLV_START: (state) => ({ ...state, isLoadingCrlv: true }),
    FETCH_CRLV_SUCCESS: (_, { crlvs }) => ({ crlvs, isLoadingCrlv: false, hasLoadedCrlv: true, hasFailedCrlv: false }),
    FETCH_CRLV_ERROR: (state) => ({ ...state, isLoadingCrlv: false, hasFailedCrlv: true }),
  },
);
