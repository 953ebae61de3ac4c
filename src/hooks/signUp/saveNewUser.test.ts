import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { screen, waitFor } from '@testing-library/react-native';

import { logout } from '@/store/auth/auth';
import { store } from '@/store/store';
import { fetchUser, updateUser } from '@/store/user/actions';

import { saveNewUser, sendUnsavedUser } from './saveNewUser';
import { refusedUser, unsavedUser } from './unsavedUser';

const ANA = { name: 'Ana Lima', email: 'ana@exemplo.com.br' };

const saved = () => Object.values(backend.db.users)[0]!;
const failNextSave = (status: number) => backend.faults.push({ method: 'POST', path: '/v2/user', status, times: 1 });

beforeEach(() => signIn({ name: undefined, completedOnboarding: false }));

it.each([0, 500])(
  'keeps what can’t be saved (status %i), shows it all the same, and sends it again',
  async (status) => {
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
    failNextSave(status);
    await expect(saveNewUser(ANA)).resolves.toBe(false);
    await store.dispatch(fetchUser());
    expect(store.getState().user.user).toMatchObject({ ...ANA, completedOnboarding: true });
    expect(saved().name).toBeUndefined();

    await jest.advanceTimersByTimeAsync(30_000);
    jest.useRealTimers();
    await new Promise(setImmediate);
    expect(saved()).toMatchObject({ ...ANA, completedOnboarding: true, firstLogin: true, acceptTerms: true });
    expect(unsavedUser.get()).toBeNull();
  },
);

it('sends nothing again that is saved, though the service answers without content', async () => {
  failNextSave(204);
  await expect(saveNewUser(ANA)).resolves.toBe(true);
  expect(store.getState().user.user).toMatchObject(ANA);
  expect(unsavedUser.get()).toBeNull();
});

it('undoes nothing that the services have heard since, and closes the sign-up where it was the last step', async () => {
  failNextSave(422);
  await saveNewUser({ ...ANA, isLastStep: true });
  await store.dispatch(updateUser({ email: 'nova@exemplo.com.br' }));
  await sendUnsavedUser();
  const all = { name: ANA.name, email: 'nova@exemplo.com.br', withoutCnh: true, firstLogin: false };
  await waitFor(() => expect(saved()).toMatchObject(all));
});

it('keeps a correction that fails after the first text was saved', async () => {
  const answer = backend.hold('/v2/user');
  const first = saveNewUser(ANA);
  await waitFor(() => expect(backend.requests.at(-1)!.path).toBe('/v2/user'));
  backend.holds = [];
  failNextSave(0);
  await saveNewUser({ ...ANA, name: 'Ana Lima Reis' });
  answer.release();
  await first;
  expect(saved().name).toBe(ANA.name);
  await sendUnsavedUser();
  expect(saved().name).toBe('Ana Lima Reis');
});

it('counts as signed up at the next start, though the services don’t know yet', async () => {
  failNextSave(0);
  await saveNewUser(ANA);
  await mount('InitialScreen');
  expect(await screen.findByText(/tudo certo\?$/)).toBeOnTheScreen();
});

it('leaves nothing behind for whoever signs in next', async () => {
  failNextSave(422);
  const answer = backend.hold('/v2/user');
  const late = saveNewUser(ANA);
  await waitFor(() => expect(backend.requests.at(-1)!.path).toBe('/v2/user'));
  await store.dispatch(logout());
  await signIn({ phone: '11911112222', id: 'outra', name: 'Bia' });
  answer.release();
  await late;
  expect(refusedUser.get()).toBeUndefined();
  await sendUnsavedUser();
  expect(backend.db.users['11911112222']!.name).toBe('Bia');
});
