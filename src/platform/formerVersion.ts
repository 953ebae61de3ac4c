import { Directory, Paths } from 'expo-file-system';
import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';

import { asyncStore } from './asyncStore';
import { reportError } from './crashReporter';

/**
 * The former app is what people had before the first release of this one. `git grep -i "former app"` finds all that only its
 * update needs. It may go once the services let nobody in who still has that app.
 */

/** The former app kept its records in the open, in the file that is there unless one is named. */
const STORE = 'mmkv.default';

/** Answers about a vehicle, which may be another one by now, and a CPF that nothing reads. */
const LEFT_OUT =
  /^(quotationVehicle\.|proposalVehicleInformation\.|multirefi\.vehicle\.|autofill\.(vehicle|ownerRelationshipDropdown)|permissions\.crlvPermissionDoc_)/;

/**
 * The first start after an update: moves the former app's records into the store that took their place, and puts aside
 * what else it left of people, which takes a slow phone too long to delete before the first screen. Where that fails the app
 * opens all the same.
 */
export const takeOverFormerVersion = (store: MMKV) => {
  try {
    if (!existsMMKV(STORE)) return;
    former = createMMKV({ id: STORE });
    for (const key of former.getAllKeys().filter((name) => LEFT_OUT.test(name))) former.remove(key);
    store.importAllFrom(former);
    // At the next start they would take the place of newer ones.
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
 * Deletes what was put aside, and at last the former store: as long as that is there, a start that the phone has ended
 * half-way is made up for by the next.
 */
export const deleteFormerVersion = async () => {
  if (!former) return;
  await empty(Paths.cache, (name) => name.startsWith(ASIDE));
  letGo(former);
  former = undefined;
  deleteMMKV(STORE);
};

/**
 * The library goes on calling these two whenever the app comes to the front or memory gets short. On a file that was deleted
 * that would end the app.
 */
const letGo = (store: MMKV) => {
  for (const name of ['checkContentChanged', 'trim']) Object.defineProperty(store, name, { value: () => undefined });
};

/** Begins the names of what lay in the cache before. What this version puts there stays. */
const ASIDE = 'former-';

/** Identity cards and photos lie there that somebody once attached. */
const putCacheAside = () => {
  for (const entry of new Directory(Paths.cache).list()) {
    try {
      if (!entry.name.startsWith(ASIDE)) entry.rename(ASIDE + entry.name);
    } catch {
      // The phone keeps some of it for itself.
    }
  }
};

/** Piece by piece, between which a press is answered. */
const empty = async (folder: Directory, isLeft: (name: string) => boolean = () => true) => {
  for (const entry of folder.list().filter(({ name }) => isLeft(name))) {
    /* oxlint-disable no-await-in-loop */
    await new Promise((goOn) => setTimeout(goOn));
    try {
      if (entry instanceof Directory) await empty(entry);
      entry.delete();
    } catch {
      // The phone keeps some of it for itself.
    }
    /* oxlint-enable no-await-in-loop */
  }
};
