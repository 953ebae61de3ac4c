import { logEvent } from '@/analytics/analytics';
import { hasNotCompletedAction } from '@/api/user/completedActions';
import type { UserRecord } from '@/api/user/userRecord';
import { getTestABConfig } from '@/config/testAB';
import { store } from '@/store/store';
import { addToUser } from '@/store/user/addToUser';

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
  logEvent('TROCA_DE_PLACA_CLICOU_MOTIVO_DE_CONSULTA', { local: previousScreen, motivo: reason });
  const changes = {
    completedActions: { collectInformationPlate: { date: new Date().toISOString() } },
    platesReasons: { [plate]: reason },
  };
  void store.dispatch(addToUser(changes, { useCase: 'CHANGE_PLATE' }));
};
