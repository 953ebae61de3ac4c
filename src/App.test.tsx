import { press } from '@test/actions';
import { openApp, signIn } from '@test/mount';
import { waitFor } from '@testing-library/react-native';
import { reloadAppAsync } from 'expo';

import { getMMKVInstance } from '@/platform/fastStore';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn(async () => undefined) }));
jest.mock('@/platform/fastStore', () => {
  const actual = jest.requireActual('@/platform/fastStore');
  return { ...actual, getMMKVInstance: jest.fn(actual.getMMKVInstance) };
});

it('says that it can’t open where the phone doesn’t give out its records, and opens anew', async () => {
  await signIn({ plate: 'ABC1D23' });
  jest.mocked(getMMKVInstance).mockImplementation(() => {
    throw new Error('Could not decrypt the value');
  });
  jest.spyOn(console, 'error').mockImplementation();
  await openApp();
  await press('Abrir de novo');
  await waitFor(() => expect(reloadAppAsync).toHaveBeenCalled());
});
