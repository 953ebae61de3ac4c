import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { screen } from '@testing-library/react-native';

import { logout } from '@/store/auth/auth';
import { store } from '@/store/store';
import { updateUser } from '@/store/user/actions';

import { saveNewUser, sendUnsavedUser } from './saveNewUser';
import { unsavedUser } from './unsavedUser';

const ANA = { name: 'Ana Lima', email: 'ana@exemplo.com.br' };

const saved = () => Object.values(backend.db.users)[0]!;
const failNextSave = (status: number, delayMs?: number) =>
  backend.faults.push({ method: 'POST', path: '/v2/user', status, delayMs, times: 1 });

beforeEach(() => signIn({ name: undefined, completedOnboarding: false }));

it.each([0, 500])(
  'keeps what can’t be saved (status %i), shows it all the same, and sends it again',
  async (status) => {
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
    failNextSave(status);
    await expect(saveNewUser(ANA)).resolves.toBe(false);
    expect(store.getState().user.user).toMatchObject(ANA);
    expect(saved().name).toBeUndefined();

    await jest.advanceTimersByTimeAsync(30_000);
    jest.useRealTimers();
    await new Promise(setImmediate);
    expect(saved()).toMatchObject({ ...ANA, completedOnboarding: true, firstLogin: true, acceptTerms: true });
    expect(unsavedUser.get()).toBeNull();
  },
);

it('undoes nothing that the services have heard since, and closes the sign-up where it was the last step', async () => {
  failNextSave(422);
  await saveNewUser({ ...ANA, isLastStep: true });
  await store.dispatch(updateUser({ email: 'nova@exemplo.com.br' }));
  await sendUnsavedUser();
  await new Promise((done) => setTimeout(done, 50));
  expect(saved()).toMatchObject({ name: ANA.name, email: 'nova@exemplo.com.br', withoutCnh: true, firstLogin: false });
});

it('keeps a correction that fails after the first text was saved', async () => {
  const answer = { method: 'POST', path: '/v2/user', status: 200, body: { userData: ANA }, delayMs: 50 };
  backend.faults.push({ ...answer, times: 1 });
  failNextSave(0);
  const first = saveNewUser(ANA);
  await saveNewUser({ ...ANA, name: 'Ana Lima Reis' });
  await first;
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
  await saveNewUser(ANA);
  await store.dispatch(logout());
  await signIn({ phone: '11911112222', id: 'outra', name: 'Bia' });
  await sendUnsavedUser();
  expect(backend.db.users['11911112222']!.name).toBe('Bia');
});
