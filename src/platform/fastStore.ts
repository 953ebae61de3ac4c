import { deleteItemAsync, getItem, setItem } from 'expo-secure-store';
import { createMMKV, deleteMMKV, type MMKV } from 'react-native-mmkv';

import { reportError } from './crashReporter';
import { takeOverFormerVersion } from './formerVersion';
import { randomUUID } from './randomId';

/** Records that outlive the process. They are read and written at once, without waiting. */
export type FastStore = Pick<MMKV, 'set' | 'getString' | 'getNumber' | 'getBoolean' | 'remove' | 'getAllKeys'>;

let instance: FastStore | undefined;

/** The app's one fast store. It holds personal data, so its file is encrypted with a key that the phone keeps. */
export const getMMKVInstance = (): FastStore => {
  try {
    return (instance ??= open());
  } catch (error) {
    reportError('MMKV instance creation error', error);
    throw error;
  }
};

const ID = 'tarvio';

const open = () => {
  const store = createMMKV({ id: ID, encryptionKey: getKey(), encryptionType: 'AES-256' });
  takeOverFormerVersion(store);
  return store;
};

const KEY = 'FAST_STORE_KEY';

const getKey = () => {
  const kept = getItem(KEY);
  if (kept) return kept;
  // A file that was encrypted with an earlier key can't be opened any more.
  deleteMMKV(ID);
  // AES-256 needs 32 characters: a random id without its hyphens.
  const made = randomUUID().replaceAll('-', '');
  setItem(KEY, made);
  return made;
};

/**
 * For people who couldn't get into the app and try again. If the phone still can't read the key, it never will. Then the
 * key is deleted, and the next access creates a new store.
 */
export const mendFastStore = async () => {
  if (instance) return;
  try {
    getItem(KEY);
  } catch {
    await deleteItemAsync(KEY);
  }
};
