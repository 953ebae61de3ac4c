import { reportUnlessRefused } from '@/api/serviceClient';
import type { TracingOptions } from '@/api/tracing/tracing';
import { noteFields } from '@/api/user/changedUser';
import { userClient } from '@/api/user/userClient';
import type { UserRecord } from '@/api/user/userRecord';
import { servicesNow } from '@/platform/servicesClock';

import type { Thunk } from '../store';
import type { UserAction } from './user';

/** Maps of the user record that grow one entry at a time. The service takes each map as a whole. */
export type UserMaps = Pick<UserRecord, 'completedActions' | 'monitoring' | 'platesReasons'>;

let sending = Promise.resolve();

/**
 * Adds entries to maps of the user record. In the app they count at once, saved or not. Requests go one after the other,
 * and each sends the whole map. So no entry overwrites another, and an unsaved entry goes with the next request.
 */
export const addToUser =
  (changes: UserMaps, tracing?: TracingOptions): Thunk<Promise<void>> =>
  (dispatch, getState) => {
    dispatch({ type: 'ADD_TO_USER', changes });
    const { phone } = getState().user.user;
    const wholeMaps = (): UserMaps => {
      const { user } = getState().user;
      return Object.fromEntries(Object.keys(changes).map((name) => [name, user[name as keyof UserMaps]]));
    };
    // They stand even if the service never learns of them.
    noteFields(wholeMaps());

    const send = async () => {
      if (getState().user.user.phone === phone) await userClient.saveUser(wholeMaps(), tracing);
    };
    sending = sending.then(send).catch((error) => reportUnlessRefused('Erro ao guardar o que a pessoa já viu', error));
    return sending;
  };

/** Notes that something was shown now, so that it doesn't come back too soon. */
export const noteShown = (name: ShownName, tracing: TracingOptions = { useCase: 'COMPLETE_TOUR_DRAWER' }) =>
  addToUser(shownNow(name), tracing);

/** The same in the app alone, for elements that save this themselves. */
export const rememberShown = (name: ShownName): UserAction => ({ type: 'ADD_TO_USER', changes: shownNow(name) });

const shownNow = (name: ShownName): UserMaps => ({
  completedActions: { [name]: { date: new Date(servicesNow()).toISOString() } },
});

type ShownName =
  | 'debitsDrawer'
  | 'fipeDrawer'
  | 'renainfDrawer'
  | 'licensingOverdueDrawer'
  | 'licensingFullDialog'
  | 'ipvaScreen'
  | 'inviteFriendsDrawer';
