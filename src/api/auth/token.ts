import { asyncStore } from '@/platform/asyncStore';
import { credentialStore } from '@/platform/credentialStore';

const TOKEN = 'USER_TOKEN';
const USER_ID = 'USER_ID';

/** The sign-in token. Only the credential store holds it. */
export const getToken = () => credentialStore.getValue(TOKEN);

/** Keeps the token and the user id it names. A token that can't be read is refused before anything changes. */
export const setToken = async (token: string) => {
  const userId = readUserId(token);
  await credentialStore.setValue(TOKEN, token);
  await asyncStore.set(USER_ID, userId);
};

export const clearToken = async () => {
  await credentialStore.deleteValue(TOKEN);
  await asyncStore.remove(USER_ID);
};

export const getUserId = () => asyncStore.get(USER_ID);

const readUserId = (token: string) => {
  const payload = token.split('.')[1] ?? '';
  const claims = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))) as { userId?: unknown };
  if (!claims.userId) throw new Error('O token de acesso não tem usuário');
  return String(claims.userId);
};
