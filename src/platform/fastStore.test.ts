import { expectErrors } from '@test/errors';
import * as phone from 'expo-file-system';

import { asyncStore } from './asyncStore';

expectErrors(/Another key has closed this file/, /Could not decrypt the value/);

type Values = Record<string, string | boolean>;

/** The files on the phone, with the keys that encrypt them. */
const mockFiles = new Map<string, { key?: string; values: Values }>();
/** The functions that the library calls by itself when the app comes to the front. */
const mockLooks: (() => void)[] = [];

jest.mock('react-native-mmkv', () => ({
  existsMMKV: (id: string) => mockFiles.has(id),
  deleteMMKV: (id: string) => mockFiles.delete(id),
  createMMKV: ({ id, encryptionKey: key }: { id: string; encryptionKey?: string }) => {
    const file = mockFiles.get(id) ?? { key, values: {} };
    if (file.key !== key) throw new Error('Another key has closed this file');
    mockFiles.set(id, file);
    const look = () => {
      if (mockFiles.get(id) !== file) throw new Error('A phone ends an app that uses a deleted file');
      return file.values;
    };
    const methods = {
      look,
      checkContentChanged: look,
      getAllKeys: () => Object.keys(look()),
      remove: (name: string) => delete look()[name],
      clearAll: () => Object.keys(look()).forEach((name) => delete look()[name]),
      importAllFrom: (other: { look: typeof look }) => void Object.assign(look(), other.look()),
    };
    const store = Object.create(Object.freeze(methods)) as typeof methods;
    mockLooks.push(() => store.checkContentChanged());
    return store;
  },
}));

type Modules = typeof import('./fastStore') & typeof import('./formerVersion');

/** The module just after the app was opened. */
const openApp = () => {
  let modules!: Modules;
  jest.isolateModules(() => {
    jest.doMock('expo-file-system', () => phone);
    modules = { ...require('./fastStore'), ...require('./formerVersion') };
  });
  return modules;
};

const { cache } = phone.Paths;

beforeEach(() => mockFiles.clear());

it('is encrypted with a key of full length, the same at every start', () => {
  const { getMMKVInstance } = openApp();
  expect(getMMKVInstance()).toBe(getMMKVInstance());
  expect(mockFiles.get('tarvio')!.key).toHaveLength(32);
  expect(openApp().getMMKVInstance).not.toThrow();
});

it('takes over what an earlier version kept in the open, but for what may be about another person or vehicle, and deletes the rest once the first screen stands', async () => {
  await asyncStore.set('CHECKOUT_STATE', '{"creditcardForm":{"number":"4556"}}');
  await new phone.File(cache, 'rg.jpg').write('foto');
  new phone.Directory(cache, 'photos').create();
  await new phone.File(cache, 'photos', 'cnh.jpg').write('foto');
  const kept = { USER_TOKEN: 'a.b.c', OLD_ORDERS_IDS: '{}', didAlreadyShowCreditasFullDialog: true };
  const left = {
    'autofill.cpf': '52998224725',
    'proposalBankDetails.account': '1881018',
    'sim.proposalBankDetails.account': '1881018',
    'quotationVehicle.brand': 'FIAT',
    'autofill.vehicleBrandDropdown': 'FIAT',
    'permissions.crlvPermissionDoc_ABC1D23': '52998224725',
  };
  mockFiles.set('mmkv.default', { values: { ...kept, ...left } });
  const records = () => [...mockFiles].map(([id, { values }]) => [id, values]);

  // The phone ends the app before the deletion, and by then the person has changed something.
  openApp().getMMKVInstance();
  expect(records()).toEqual([
    ['mmkv.default', {}],
    ['tarvio', kept],
  ]);
  const newer = { OLD_ORDERS_IDS: '{"value":1}', 'quotationVehicle.brand': 'VW' };
  Object.assign(mockFiles.get('tarvio')!.values, newer);

  const { getMMKVInstance, deleteFormerVersion } = openApp();
  getMMKVInstance();
  await new phone.File(cache, 'new.pdf').write('%PDF');
  await deleteFormerVersion();
  expect(records()).toEqual([['tarvio', { ...kept, ...newer }]]);
  for (const look of mockLooks.slice(-2)) expect(look).not.toThrow();
  expect(cache.list().map(({ name }) => name)).toEqual(['new.pdf']);
  expect(await asyncStore.get('CHECKOUT_STATE')).toBeNull();
});

it('opens where that fails', () => {
  mockFiles.set('mmkv.default', { key: 'outra', values: {} });
  expect(openApp().getMMKVInstance).not.toThrow();
});

it('begins anew where the phone can’t read the key at the second try either', async () => {
  openApp().getMMKVInstance();
  const { key } = mockFiles.get('tarvio')!;
  const read = jest.spyOn(jest.requireMock('expo-secure-store'), 'getItem').mockImplementation(() => {
    throw new Error('Could not decrypt the value');
  });
  const { getMMKVInstance, mendFastStore } = openApp();
  expect(getMMKVInstance).toThrow();
  expect(mockFiles.get('tarvio')!.key).toBe(key);

  await mendFastStore();
  read.mockRestore();
  openApp().getMMKVInstance();
  expect(mockFiles.get('tarvio')!.key).not.toBe(key);
});
