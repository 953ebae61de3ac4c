import { setUserProperties } from '@/analytics/analytics';
import { type Car, changeCars } from '@/api/auth/cars';
import { crlvClient, type CrlvRecord } from '@/api/crlv/crlvClient';
import { removeOrLook } from '@/api/removeOrLook';
import type { TracingOptions } from '@/api/tracing/tracing';
import { reportError } from '@/platform/crashReporter';

import { announced } from '../announced';
import type { Thunk } from '../store';

/** Several requests may run at once. An older answer never replaces a newer one. */
let asked = 0;
let answered = 0;

/** Never fails: without an answer, the known documents stay. */
export const fetchCrlvs =
  (tracing?: TracingOptions): Thunk<Promise<CrlvRecord[] | undefined>> =>
  async (dispatch, getState) => {
    const request = ++asked;
    return dispatch(
      announced('FETCH_CRLV', async () => {
        // One that is being issued goes if its order is cancelled.
        const hasSome = getState().crlv.crlvs.some(({ status }) => status !== 'PROCESSING');
        const found = await crlvClient.fetchCrlvs(tracing, hasSome);
        const isNewest = request > answered;
        const crlvs = isNewest ? found : getState().crlv.crlvs;
        answered = Math.max(answered, request);
        if (isNewest) void forgetGoneCars(found);
        setUserProperties({ NUMERO_DE_CRLVS: crlvs.length });
        dispatch({ type: 'FETCH_CRLV_SUCCESS', crlvs });
        return crlvs;
      }),
    ).catch(() => undefined);
  };

/**
 * Deletes the device's copies for vehicles that have no document any more. An empty list may be the service's mistake, so
 * it deletes nothing: the person may have to show a document.
 */
const forgetGoneCars = async (crlvs: CrlvRecord[]) => {
  if (!crlvs.length) return;
  const plates = new Set(crlvs.map(({ plate }) => plate));
  const isGone = ({ plate }: Car) => !plates.has(plate);
  await changeCars((cars) => (cars.some(isGone) ? cars.filter((car) => !isGone(car)) : cars)).catch((error) =>
    reportError('Erro ao apagar cópias de documentos', error),
  );
};

/** Removes a document from the app. If the service doesn't do it, this fails and nothing changes. */
export const deleteCrlv =
  (crlv: CrlvRecord, tracing?: TracingOptions): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { plate, year } = crlv;
    const withoutIt = (crlvs: CrlvRecord[]) => crlvs.filter((one) => one.plate !== plate || one.year !== year);
    await removeOrLook(
      () => crlvClient.deleteCrlv(crlv, tracing),
      async () => {
        const left = await dispatch(fetchCrlvs(tracing));
        if (!left) throw new Error('Sem a lista não se sabe se o documento foi excluído');
        return withoutIt(left).length === left.length;
      },
    );
    dispatch({ type: 'FETCH_CRLV_SUCCESS', crlvs: withoutIt(getState().crlv.crlvs) });
  };
