import { backend } from '@test/backend';
import { signIn } from '@test/mount';

import { userClient } from '@/api/user/userClient';

import { store } from '../store';
import { fetchUser } from './actions';
import { addToUser, noteShown } from './addToUser';

const shown = () => Object.keys(store.getState().user.user.completedActions ?? {});
const saved = () => backend.db.users['11987654321'];

it('loses nothing when several things show at once, and the first can’t be saved', async () => {
  await signIn({ completedActions: { fipeDrawer: { date: '2026-01-02T10:00:00.000Z' } } });
  backend.faults.push({ method: 'POST', path: '/v2/user', status: 500, times: 1 });
  const answers = backend.hold('/v2/user');
  const all = [
    store.dispatch(noteShown('licensingOverdueDrawer')),
    store.dispatch(noteShown('debitsDrawer')),
    store.dispatch(addToUser({ monitoring: { vehicleRotation: true } })),
  ];
  expect(shown()).toEqual(['fipeDrawer', 'licensingOverdueDrawer', 'debitsDrawer']);
  answers.release();
  await Promise.all(all);
  expect(saved()).toMatchObject({
    completedActions: { fipeDrawer: {}, licensingOverdueDrawer: {}, debitsDrawer: {} },
    monitoring: { vehicleRotation: true },
  });
});

it('remembers what has shown even where the service never learns it', async () => {
  await signIn({ completedActions: { ipvaScreen: { date: '2026-01-02T10:00:00.000Z' } } });
  backend.faults.push({ method: 'POST', path: '/v2/user', status: 500, times: 1 });
  await store.dispatch(noteShown('ipvaScreen'));
  await store.dispatch(fetchUser());
  expect(saved()).toMatchObject({ completedActions: { ipvaScreen: { date: '2026-01-02T10:00:00.000Z' } } });
  expect(store.getState().user.user.completedActions!.ipvaScreen!.date).toMatch(/^20(?!26-01-02)/);
});

it('reports what couldn’t be saved, but not that another window has deleted the account', async () => {
  const reports = jest.spyOn(console, 'error').mockReturnValue();
  await signIn();
  backend.faults.push({ method: 'POST', path: '/v2/user', status: 500, times: 1 });
  await store.dispatch(noteShown('fipeDrawer'));
  expect(reports).toHaveBeenCalledTimes(1);

  backend.db.users = {};
  backend.requests = [];
  await store.dispatch(noteShown('debitsDrawer'));
  await userClient.saveUserFeatureAndControlTags({ featureTags: [], controlTags: [] });
  expect(backend.requests.map(({ path }) => path)).toEqual(expect.arrayContaining(['/v2/user', '/v1/user-activity']));
  expect(reports).toHaveBeenCalledTimes(1);
});
