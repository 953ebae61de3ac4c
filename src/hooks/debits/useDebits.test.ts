import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';

import { useDebits } from './useDebits';

it('keeps the debits when a later look at them fails, unless they are known to have changed', async () => {
  await signIn({ plate: 'MUL4T04' });
  const { result } = await openHook(useDebits);
  await waitFor(() => expect(result.current.data.debits).toHaveLength(4));
  backend.faults.push({ method: 'GET', path: '/v2/car/license-plate/*', status: 500, times: 2 });

  await act(() => result.current.refetch());
  expect(result.current).toMatchObject({ isError: false, isLoading: false, data: { debits: [{}, {}, {}, {}] } });

  await act(() => queryClient.invalidateQueries({ queryKey: ['vehicleDebits'] }));
  await waitFor(() => expect(result.current).toMatchObject({ isError: true, data: { debits: [] } }));
});
