import { Directory, Paths } from 'expo-file-system';
import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';

import { asyncStore } from './asyncStore';
import { reportError } from './crashReporter';

/**
 * The former app is the one that people had before the first release of this one. `git grep -i "former app"` finds all code
 * that only its update needs. That code may go when the services no longer let anybody in with the former app.
 */

/** The former app kept its records without encryption, in the library's default file. */
const STORE = 'mmkv.default';

/** Answers in forms that don't say whose they are, or which vehicle's, and a CPF that no code reads. */
const LEFT_OUT =
  /^(autofill|multirefi|MultiRefiFormIntendedCredit|quotationVehicle|loanInformation|proposal\w+|sim)\.|^selectedPlan$|^permissions\.crlvPermissionDoc_/;

/**
 * The first start after an update. This moves the former app's records into the new store. It puts the former app's other
 * data about people aside, because a slow phone needs too long to delete them before the first screen. If this fails, the
 * app opens all the same.
 */
export const takeOverFormerVersion = (store: MMKV) => {
  try {
    if (!existsMMKV(STORE)) return;
    former = createMMKV({ id: STORE });
    for (const key of former.getAllKeys().filter((name) => LEFT_OUT.test(name))) former.remove(key);
    store.importAllFrom(former);
    // Otherwise they would replace newer records at the next start.
    former.clearAll();
    asyncStore.remove('CHECKOUT_STATE').catch(report);
    putCacheAside();
  } catch (error) {
    report(error);
  }
};

let former: MMKV | undefined;

const report = (error: unknown) => reportError('Erro ao assumir os dados da versão anterior', error);

/**
 * Deletes what was put aside, and the former store last. If the phone ends the app half-way, the store is still there, and
 * the next start does the rest.
 */
export const deleteFormerVersion = async () => {
  if (!former) return;
  await empty(Paths.cache, (name) => name.startsWith(ASIDE));
  letGo(former);
  former = undefined;
  deleteMMKV(STORE);
};

/**
 * The library still calls these two functions when the app comes to the front or memory gets short. With a deleted file,
 * that would end the app.
 */
const letGo = (store: MMKV) => {
  for (const name of ['checkContentChanged', 'trim']) Object.defineProperty(store, name, { value: () => undefined });
};

/** The prefix for everything that lay in the cache before. Files that this version puts there stay. */
const ASIDE = 'former-';

/** The cache holds identity cards and photos that people once attached in the former app. */
const putCacheAside = () => {
  for (const entry of new Directory(Paths.cache).list()) {
    try {
      if (!entry.name.startsWith(ASIDE)) entry.rename(ASIDE + entry.name);
    } catch {
      // The phone keeps some files for itself.
    }
  }
};

/** Deletes piece by piece, so that the app can answer presses in between. */
const empty = async (folder: Directory, isLeft: (name: string) => boolean = () => true) => {
  for (const entry of folder.list().filter(({ name }) => isLeft(name))) {
    /* oxlint-disable no-await-in-loop */
    await new Promise((goOn) => setTimeout(goOn));
    try {
      if (entry instanceof Directory) await empty(entry);
      entry.delete();
    } catch {
      // The phone keeps some files for itself.
    }
    /* oxlint-enable no-await-in-loop */
  }
};
