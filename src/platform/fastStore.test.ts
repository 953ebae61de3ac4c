import { createMMKV } from 'react-native-mmkv';

jest.mock('react-native-mmkv', () => ({ createMMKV: jest.fn(() => ({ getAllKeys: () => [] })) }));

const openApp = () =>
  jest.isolateModules(() => {
    const { getMMKVInstance } = require('./fastStore') as typeof import('./fastStore');
    expect(getMMKVInstance()).toBe(getMMKVInstance());
  });

it('is encrypted with a key of full length, the same at every start', () => {
  jest.mocked(createMMKV).mockClear();
  openApp();
  openApp();
  const [[first], [second]] = jest.mocked(createMMKV).mock.calls as [[{ encryptionKey: string }], [object]];
  expect(first.encryptionKey).toHaveLength(32);
  expect(second).toEqual(first);
});
