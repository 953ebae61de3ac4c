import { openHook, signIn } from '@test/mount';
import { act } from '@testing-library/react-native';

import type { CheckoutItem } from '@/api/checkout/checkoutRecords';
import { updateCheckoutState } from '@/store/checkout/checkout';
import { store } from '@/store/store';

import { useBoughtKinds } from '../onePage/useBoughtKinds';
import { useCheckoutItemsSummary } from './useOrderSummary';

it('names all that is paid, also debits of a type that the app doesn’t know', async () => {
  await signIn();
  const { result } = await openHook(() => ({ inSteps: useCheckoutItemsSummary().data, onOnePage: useBoughtKinds() }));
  const debits = (['MULTA', 'DPVAT', 'TRANSFERENCIA'] as CheckoutItem['debitType'][]).map(
    (debitType, index) => ({ debitType, description: '', amount: 10 ** index }) as CheckoutItem,
  );
  await act(() => store.dispatch(updateCheckoutState({ debits })));
  expect(result.current).toEqual({
    inSteps: [
      { name: 'Multas', value: 1 },
      { name: 'Outros débitos', value: 110 },
    ],
    onOnePage: [
      { label: 'Multas ', value: 1 },
      { label: 'Débitos ', value: 110 },
    ],
  });
});
