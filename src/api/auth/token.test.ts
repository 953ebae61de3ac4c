import { asyncStore } from '@/platform/asyncStore';
import { credentialStore } from '@/platform/credentialStore';

import { makeToken } from '../../../backend/signedIn';
import { setGuid } from './userDevice';

/** Loads the module as at the app's start. `former` is a token that an earlier version left in the fast store. */
const open = (former?: string) => {
  let token!: typeof import('./token');
  jest.isolateModules(() => {
    const { getMMKVInstance } = require('@/platform/fastStore') as typeof import('@/platform/fastStore');
    if (former) getMMKVInstance().set('USER_TOKEN', former);
    token = require('./token');
  });
  return token;
};

const token = makeToken('ana');

it.each([
  ['asynchronous', token, undefined],
  ['fast', '', token],
])('moves a plain copy of the token in the %s store, and finds the user id again', async (_, copy, former) => {
  await asyncStore.set('USER_TOKEN', copy);
  const { getToken, getUserId } = open(former);

  expect(await getToken()).toBe(token);
  expect(await credentialStore.getValue('USER_TOKEN')).toBe(token);
  expect(await asyncStore.get('USER_TOKEN')).toBeNull();
  expect(await getUserId()).toBe('ana');
});

it('prefers the credential store’s token, and changes nothing for one that can’t be read', async () => {
  await credentialStore.setValue('USER_TOKEN', token);
  await asyncStore.set('USER_TOKEN', makeToken('bia'));
  const { getToken, getUserId, setToken } = open();

  await expect(getToken()).resolves.toBe(token);
  await expect(setToken('nada')).rejects.toThrow();
  expect([await getToken(), await getUserId()]).toEqual([token, 'ana']);
});

it('drops what an iPhone has kept from a deleted installation, and finds a lost user id in one that was open before', async () => {
  await credentialStore.setValue('USER_TOKEN', makeToken('ana'));
  expect(await open().getToken()).toBeNull();
  expect(await credentialStore.getValue('USER_TOKEN')).toBeNull();

  await credentialStore.setValue('USER_TOKEN', makeToken('ana'));
  await setGuid('1');
  const { getToken, getUserId } = open();
  expect(await getToken()).toBe(makeToken('ana'));
  expect(await getUserId()).toBe('ana');
});
