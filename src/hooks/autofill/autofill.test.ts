import { openHook, signIn } from '@test/mount';
import { act } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';
import { getMMKVAutoFill, MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys, SIGN_UP_KEYS } from '@/platform/autofill/keys';

import { recall } from './recall';
import { useDropdownMenu } from './useDropdownMenu';

const { email, vehicleBrandDropdown, zipCode } = MMKVAutoFillKeys;

it('finds the name of a sign-up again the next day, but no plate, whoever was signed in before', async () => {
  await signIn();
  MMKVAccessInterface.set(SIGN_UP_KEYS.plate, 'ABC1D23');
  MMKVAccessInterface.set(SIGN_UP_KEYS.name, 'Ana Lima');
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 86_400_000);
  expect(MMKVAccessInterface.get(SIGN_UP_KEYS.plate)).toBeNull();
  expect(MMKVAccessInterface.get(SIGN_UP_KEYS.name)).toBe('Ana Lima');
});

it('takes what was typed last, even nothing, else what the app knows, and that only for its person', async () => {
  const [maria, joao] = ['52998224725', '11144477735'];
  await signIn({ cpf: maria, email: 'maria@exemplo.com' });
  queryClient.setQueryData(
    ['orders'],
    [
      { payment_method: 'PIX', shipping_address: '1' },
      { payment_method: 'CARTAO', shipping_address: '01310100' },
    ],
  );
  expect([recall(zipCode, maria), recall(email, maria)]).toEqual(['01310100', 'maria@exemplo.com']);
  expect([recall(zipCode, joao), recall(email, joao), recall(email)]).toEqual([undefined, undefined, undefined]);
  MMKVAccessInterface.set(email, '', maria);
  expect(recall(email, maria)).toBe('');
});

const options = [
  { label: 'Escolha', value: null },
  { label: 'Fiat', value: 'fiat' },
];

it('remembers the choice of a dropdown with its label', async () => {
  const first = await openHook(() => useDropdownMenu(options, vehicleBrandDropdown));
  await act(() => first.result.current.onValueChange('fiat', 1));
  expect(getMMKVAutoFill(vehicleBrandDropdown)).toBe('{"label":"Fiat","value":"fiat"}');

  const next = await openHook(() => useDropdownMenu(options.slice(0, 1), vehicleBrandDropdown));
  expect(next.result.current).toMatchObject({ selectedValue: 'fiat', options });
});

it('ignores a remembered choice without a label', async () => {
  MMKVAccessInterface.set(vehicleBrandDropdown, 'fiat');
  const { result } = await openHook(() => useDropdownMenu(options, vehicleBrandDropdown));
  expect(result.current).toMatchObject({ selectedValue: null, options });
});
