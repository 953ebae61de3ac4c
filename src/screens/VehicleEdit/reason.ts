import { logEvent } from '@/analytics/analytics';
import { hasNotCompletedAction } from '@/api/user/completedActions';
import type { UserRecord } from '@/api/user/userRecord';
import { getTestABConfig } from '@/config/testAB';
import { store } from '@/store/store';
import { updateUser } from '@/store/user/actions';

/** Whether to ask why somebody looks a plate up: once a day, once a plate, and never on the way to a loan. */
export const shouldAskReason = (
  { completedActions, platesReasons }: UserRecord,
  plate: string,
  previousScreen?: string,
) =>
  getTestABConfig().testABCollectInformationPlate &&
  hasNotCompletedAction(completedActions?.collectInformationPlate?.date, 'day') &&
  !platesReasons?.[plate] &&
  !previousScreen?.includes('empréstimo');

/** Keeps the reason with the person. Nobody waits for that. */
export const keepReason = (reason: string, plate: string, previousScreen?: string) => {
  const { completedActions, platesReasons } = store.getState().user.user;
  logEvent('TROCA_DE_PLACA_CLICOU_MOTIVO_DE_CONSULTA', { local: previousScreen, motivo: reason });
  const fields: UserRecord = {
    completedActions: { ...completedActions, collectInformationPlate: { date: new Date().toISOString() } },
    platesReasons: { ...platesReasons, [plate]: reason },
  };
  store.dispatch(updateUser(fields, { useCase: 'CHANGE_PLATE' })).catch(() => undefined);
};
