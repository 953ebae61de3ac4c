import { createMMKV, deleteMMKV, existsMMKV, type MMKV } from 'react-native-mmkv';

import { reportError } from './crashReporter';

/** Earlier versions of the app kept their records in the open, in the file that is there unless one is named. */
const FORMER = 'mmkv.default';

/** Answers about a vehicle, which may be another one by now, and a CPF that nothing reads. */
const LEFT_OUT =
  /^(quotationVehicle\.|proposalVehicleInformation\.|multirefi\.vehicle\.|autofill\.(vehicle|ownerRelationshipDropdown)|permissions\.crlvPermissionDoc_)/;

/** Moves what an earlier version has left into the store that took its place. Where that fails the app opens all the same. */
export const takeFormerFastStore = (store: MMKV) => {
  try {
    if (!existsMMKV(FORMER)) return;
    const former = createMMKV({ id: FORMER });
    store.importAllFrom(former);
    for (const key of store.getAllKeys().filter((name) => LEFT_OUT.test(name))) store.remove(key);
    letGo(former);
    deleteMMKV(FORMER);
  } catch (error) {
    reportError('Erro ao trazer os dados da versão anterior', error);
  }
};

/**
 * The library goes on calling these two whenever the app comes to the front or memory gets short. On a file that was deleted
 * that would end the app.
 */
const letGo = (store: MMKV) => {
  for (const name of ['checkContentChanged', 'trim']) Object.defineProperty(store, name, { value: () => undefined });
};
