import { backend } from '@test/backend';
import { signIn } from '@test/mount';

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
