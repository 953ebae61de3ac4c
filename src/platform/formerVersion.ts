import { Directory, Paths } from 'expo-file-system';
import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';

import { asyncStore } from './asyncStore';
import { reportError } from './crashReporter';

/** Earlier versions of the app kept their records in the open, in the file that is there unless one is named. */
const STORE = 'mmkv.default';

/** Answers about a vehicle, which may be another one by now, and a CPF that nothing reads. */
const LEFT_OUT =
  /^(quotationVehicle\.|proposalVehicleInformation\.|multirefi\.vehicle\.|autofill\.(vehicle|ownerRelationshipDropdown)|permissions\.crlvPermissionDoc_)/;

/**
 * The first start after an update: moves an earlier version's records into the store that took their place, and deletes what
 * else it left of people. Where that fails the app opens all the same.
 */
export const takeOverFormerVersion = (store: MMKV) => {
  try {
    if (!existsMMKV(STORE)) return;
    const former = createMMKV({ id: STORE });
    store.importAllFrom(former);
    for (const key of store.getAllKeys().filter((name) => LEFT_OUT.test(name))) store.remove(key);
    asyncStore.remove('CHECKOUT_STATE').catch(report);
    try {
      emptyCache();
    } finally {
      // As long as it is there, a start that the phone has ended half-way is made up for by the next.
      letGo(former);
      deleteMMKV(STORE);
    }
  } catch (error) {
    report(error);
  }
};

const report = (error: unknown) => reportError('Erro ao assumir os dados da versão anterior', error);

/**
 * The library goes on calling these two whenever the app comes to the front or memory gets short. On a file that was deleted
 * that would end the app.
 */
const letGo = (store: MMKV) => {
  for (const name of ['checkContentChanged', 'trim']) Object.defineProperty(store, name, { value: () => undefined });
};

/** Identity cards and photos lie there that somebody once attached. */
const emptyCache = () => {
  for (const entry of new Directory(Paths.cache).list()) {
    try {
      entry.delete();
    } catch {
      // The phone keeps some of it for itself.
    }
  }
};
