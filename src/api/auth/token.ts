import { asyncStore } from '@/platform/asyncStore';
import { reportError } from '@/platform/crashReporter';
import { credentialStore } from '@/platform/credentialStore';
import { device } from '@/platform/device';
import { getMMKVInstance } from '@/platform/fastStore';
import { forgetUserData } from '@/platform/personState';

import { hasStartedBefore } from './userDevice';

const TOKEN = 'USER_TOKEN';
const USER_ID = 'USER_ID';

/** The sign-in token. Only the credential store holds it. */
export const getToken = async () => {
  await (tidied ??= tidyUp().catch(report));
  return credentialStore.getValue(TOKEN);
};

export const getUserId = () => asyncStore.get(USER_ID);

/**
 * Keeps the token and the user id it names. A token that can't be read is refused before anything changes. Where somebody
 * else was signed in before, nothing of theirs stays.
 */
export const setToken = async (token: string) => {
  const userId = readUserId(token);
  const former = await getUserId();
  if (former && former !== userId) await removeToken();
  await credentialStore.setValue(TOKEN, token);
  await asyncStore.set(USER_ID, userId);
};

/** Signs out on this device, whose owner may hand it on: all that is the person's goes with the token. */
export const removeToken = async () => {
  await credentialStore.deleteValue(TOKEN);
  await asyncStore.remove(USER_ID);
  await forgetUserData();
};

let tidied: Promise<void> | undefined;

const report = (error: unknown) => reportError('Erro ao arrumar o acesso guardado', error);

/**
 * Once per start: what the former app kept of the token moves to the credential store or goes, and a lost user id comes
 * back.
 */
const tidyUp = async () => {
  let token = await credentialStore.getValue(TOKEN);
  if (!token) {
    await credentialStore.takeOver(TOKEN).catch(report);
    token = await credentialStore.getValue(TOKEN);
  }
  const fastStore = getMMKVInstance();
  const copy = (await asyncStore.get(TOKEN)) || fastStore.getString(TOKEN);
  if (copy && !token) {
    await credentialStore.setValue(TOKEN, copy);
    token = copy;
  }
  if (copy) await asyncStore.remove(TOKEN);
  fastStore.remove(TOKEN);
  if (!token || (await getUserId())) return;
  // An iPhone keeps it when the app is deleted: whoever installs the app anew may be somebody else.
  if (device.platform === 'ios' && !copy && !(await hasStartedBefore())) await credentialStore.deleteValue(TOKEN);
  else await asyncStore.set(USER_ID, readUserId(token));
};

const readUserId = (token: string) => {
  const payload = token.split('.')[1] ?? '';
  const claims = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))) as { userId?: unknown };
  if (!claims.userId) throw new Error('O token de acesso não tem usuário');
  return String(claims.userId);
};
