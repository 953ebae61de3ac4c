import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';
import { notePlate } from '@/api/user/changedUser';
import { store } from '@/store/store';

import { useDebits } from '../debits/useDebits';
import { useTarvioServices } from '../services/useTarvioServices';
import { useCheckVehicleOwner } from './useCheckVehicleOwner';
import { useFetchVehicleMutation } from './useFetchVehicleMutation';
import { useVehicle } from './useVehicle';
import { useVehicleBlocks } from './useVehicleBlocks';
import { useVehicleLicensingInfos } from './useVehicleLicensingInfos';

const openVehicle = async () => {
  const seen: string[] = [];
  const { result } = await openHook(() => {
    const vehicle = useVehicle();
    const debits = useDebits();
    seen.push(
      `${vehicle.data.licensePlate || '-'} ${debits.data.debits.length} ${debits.isLoading ? 'loading' : 'there'}`,
    );
    return { vehicle, debits, lookup: useFetchVehicleMutation() };
  });
  return { result, seen };
};

it('is loading, then failed, and there after another try', async () => {
  await signIn({ plate: 'MUL4T04' });
  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 403, times: 1 });
  const answer = backend.hold('/get-vehicle/*');
  const { result } = await openVehicle();
  expect(result.current.vehicle).toMatchObject({ isLoading: true, isError: false });
  answer.release();

  await waitFor(() => expect(result.current.vehicle).toMatchObject({ isLoading: false, isError: true }));
  // The debits report the error too, so that they never look like "nothing owed".
  expect(result.current.debits).toMatchObject({ isError: true, isLoading: true });

  await act(() => result.current.debits.refetch());
  await waitFor(() => expect(result.current.debits).toMatchObject({ isError: false, isLoading: false }));
  expect(result.current.vehicle.data.licensePlate).toBe('MUL4T04');
  expect(result.current.debits.data.debits).toHaveLength(4);

  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 403, times: 1 });
  await act(() => result.current.vehicle.refetch());
  expect(result.current.debits).toMatchObject({ isError: false, data: { debits: [{}, {}, {}, {}] } });
});

it('asks again by itself where the service stumbles', async () => {
  await signIn({ plate: 'MUL4T04' });
  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 500, times: 1 });
  const { result } = await openVehicle();
  await waitFor(() => expect(result.current.vehicle.data.licensePlate).toBe('MUL4T04'));
});

it('goes on asking for the next screen where it stumbled between two', async () => {
  await signIn({ plate: 'MUL4T04' });
  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 500, times: 1 });
  const answer = backend.hold('/get-vehicle/*');
  const { unmount } = await openHook(useVehicle);
  await unmount();
  answer.release();
  const [query] = queryClient.getQueryCache().findAll({ queryKey: ['vehicle'] });
  await waitFor(() => expect(query!.state.status).toBe('error'));

  const { result } = await openHook(useVehicle);
  await waitFor(() => expect(result.current.data.licensePlate).toBe('MUL4T04'));
});

it.each([
  ['vehicle', '/get-vehicle/*'],
  ['debits', '/v2/car/license-plate/*'],
  ['blocks', '/v2/vehicle/id/*'],
  ['services', '/v2/services/*'],
] as const)('waits 45 seconds for the %s, not for good', async (part, path) => {
  await signIn({ plate: 'MUL4T04' });
  backend.hold(path);
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const { result } = await openHook(() => ({
    vehicle: useVehicle(),
    debits: useDebits(),
    blocks: useVehicleBlocks(),
    services: useTarvioServices(),
  }));
  await act(() => jest.advanceTimersByTimeAsync(44_000));
  expect(result.current[part]).toMatchObject({ isError: false, isLoading: true });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(result.current[part].isError).toBe(true);
  jest.useRealTimers();
});

it('waits half a minute for a service that does not know the vehicle yet, but only after it was saved here', async () => {
  await signIn({ plate: 'MUL4T04' });
  notePlate('MUL4T04');
  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 404, times: 99 });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const { result } = await openHook(useVehicle);
  await act(() => jest.advanceTimersByTimeAsync(29_000));
  expect(result.current).toMatchObject({ isError: false, isLoading: true });
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(result.current).toMatchObject({ isError: true, isLoading: false });
  jest.useRealTimers();
});

it.each([
  ['vehicle', '/get-vehicle/*'],
  ['debits', '/v2/car/license-plate/*'],
  ['services', '/v2/services/*'],
  ['situation', '/v3/vehicle/*'],
] as const)('soon says that the %s can’t be found, and shows what comes later', async (part, path) => {
  await signIn({ plate: 'MUL4T04' });
  backend.faults.push({ method: 'GET', path, status: 404, times: Infinity });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const { result } = await openHook(() => ({
    vehicle: useVehicle(),
    debits: useDebits(),
    services: useTarvioServices(),
    situation: useVehicleLicensingInfos(),
  }));
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(result.current[part].isError).toBe(true);

  // Another try begins anew.
  await act(async () => {
    void result.current[part].refetch();
    await jest.advanceTimersByTimeAsync(1000);
  });
  expect(result.current[part]).toMatchObject({ isError: false, isLoading: true });
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(result.current[part].isError).toBe(true);

  backend.faults.length = 0;
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(result.current[part]).toMatchObject({ isError: false, isLoading: false });
  jest.useRealTimers();
});

it.each([
  ['BLQ2B02', 2],
  ['LIV1A00', 1],
])('has the services of %s asked for again only where a block turns up: %i times', async (plate, times) => {
  await signIn({ plate });
  const services = backend.hold('/v2/services/*');
  const { result } = await openHook(() => ({ services: useTarvioServices(), blocks: useVehicleBlocks() }));
  await waitFor(() => expect(result.current.blocks.isKnown).toBe(true));
  services.release();
  await waitFor(() => expect(result.current.services.isSuccess).toBe(true));
  expect(backend.requests.filter(({ path }) => path.startsWith('/v2/services/'))).toHaveLength(times);
});

it('is nothing, and waits for nothing, where the person has no vehicle', async () => {
  await signIn();
  const { result } = await openVehicle();
  expect(result.current.vehicle).toMatchObject({ isLoading: false, isError: false, data: { id: 0, licensePlate: '' } });
  expect(result.current.debits).toMatchObject({ isLoading: false, isError: false });
  expect(backend.requests.filter(({ path }) => /vehicle|debits/.test(path))).toEqual([]);
});

it('changes with everything about it, without a look back at the former one', async () => {
  await signIn({ plate: 'ABC1D23' });
  const { result, seen } = await openVehicle();
  await waitFor(() => expect(result.current.debits.isLoading).toBe(false));

  await act(() => result.current.lookup.mutateAsync({ plate: 'mul4t04' }));
  await waitFor(() => expect(result.current.debits.data.debits).toHaveLength(4));
  await waitFor(() => expect(result.current.debits.isLoading).toBe(false));

  const steps = seen.filter((step, index) => step !== seen[index - 1]);
  expect(steps.slice(steps.indexOf('ABC1D23 4 there'))).toEqual([
    'ABC1D23 4 there',
    'ABC1D23 4 loading',
    '- 0 loading',
    'MUL4T04 0 loading',
    'MUL4T04 4 there',
  ]);
  expect(store.getState().blocks.isLoadingBlocks).toBe(false);
});

it('knows how the licensing stands, and whose the vehicle is', async () => {
  await signIn({ plate: 'ABC1D23' });
  const { result } = await openHook(() => ({ infos: useVehicleLicensingInfos(), owner: useCheckVehicleOwner() }));
  const { last_license_paid_year } = backend.db.debits.ABC1D23!;
  await waitFor(() => expect(result.current.infos.data.lastLicensePaid).toBe(last_license_paid_year));
  expect(result.current.owner.data.ownerDocument).toBe('52998224725');
});
