import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { waitFor } from '@testing-library/react-native';

import { useVehicleAssist } from './useVehicleAssist';

const path = '/vehicle-assist-service/v1/vehicle-assist-control';

it.each([404, 500])('keeps %d apart from a vehicle without a plan, and asks again at the next use', async (status) => {
  await signIn({ plate: 'ABC1D23' });
  backend.faults.push({ method: 'GET', path, status, times: Infinity });

  const failed = await openHook(() => useVehicleAssist(101));
  await waitFor(() => expect(failed.result.current.isError).toBe(true));

  backend.faults.length = 0;
  const next = await openHook(() => useVehicleAssist(101));
  await waitFor(() => expect(next.result.current.data).toEqual({}));
});

it.each([undefined, 0, 'ABC1D23'])('asks nothing about %s', async (id) => {
  const { result } = await openHook(() => useVehicleAssist(id));
  expect(result.current.fetchStatus).toBe('idle');
});
