import { backend } from '@test/backend';
import { signIn } from '@test/mount';

import { store } from '../store';
import { getValueProposition } from './onboarding';
import { performSignup } from './performSignup';

it('lays the answer over the built-in texts, step by step', async () => {
  const before = store.getState().onboarding.setupMoment;
  backend.db.onboarding = {
    valueProposition: [],
    authentication: null,
    setupMoment: { name: { title: 'Como você se chama?' } },
  };
  await store.dispatch(getValueProposition(''));

  const { valueProposition, authentication, setupMoment } = store.getState().onboarding;
  expect(authentication.title).toBe('Qual o número do seu celular?');
  expect(valueProposition).toEqual([]);
  expect(setupMoment).toEqual({ ...before, name: { ...before.name, title: 'Como você se chama?' } });
});

it('goes on with the texts it has when the service can’t be reached', async () => {
  const before = store.getState().onboarding;
  backend.faults.push({ method: 'GET', path: '/onboarding/*', status: 0, times: 1 });
  await expect(store.dispatch(getValueProposition(''))).resolves.toEqual({});
  expect(store.getState().onboarding).toEqual(before);
});

it('closes a sign-up once, and never fails', async () => {
  const { phone } = await signIn({ firstLogin: true });
  backend.faults.push({ method: 'POST', path: '/v2/user', status: 500, times: 1 });
  await expect(performSignup()).resolves.toBeUndefined();
  expect(backend.db.users[phone]!.firstLogin).toBe(true);

  await Promise.all([performSignup(), performSignup()]);
  expect(backend.db.users[phone]!.firstLogin).toBe(false);
  expect(backend.requests.filter(({ method, path }) => method === 'POST' && path === '/v2/user')).toHaveLength(2);
});
