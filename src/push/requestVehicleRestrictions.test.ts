import { backend } from '@test/backend';
import { signIn } from '@test/mount';
import { waitFor } from '@testing-library/react-native';

import { notePlate } from '@/api/user/changedUser';
import { store } from '@/store/store';

import { requestVehicleRestrictions } from './requestVehicleRestrictions';

it('waits for the message with the blocks only so long', async () => {
  await signIn({ plate: 'LIV1A00' });
  backend.faults.push({ method: 'GET', path: '/v2/vehicle/*', status: 200, body: { data: {} }, times: 1 });
  const wait = jest.spyOn(globalThis, 'setTimeout');
  await store.dispatch(requestVehicleRestrictions({ vehicleId: 102 }));
  expect(store.getState().blocks).toMatchObject({ isLoadingBlocks: true, isError: false });

  const [giveUp, limit] = wait.mock.lastCall!;
  wait.mockRestore();
  giveUp();
  expect(limit).toBe(45_000);
  expect(store.getState().blocks).toMatchObject({ isLoadingBlocks: false, isError: true, isKnown: false });
});

it('keeps what is known of the blocks when an earlier request fails late', async () => {
  await signIn({ plate: 'LIV1A00' });
  const path = '/v2/vehicle/id/102/restrictions';
  const ask = () => store.dispatch(requestVehicleRestrictions({ vehicleId: 102 }));
  const answer = backend.hold(path);
  const first = ask();
  await waitFor(() => expect(backend.requests.at(-1)!.path).toBe(path));
  backend.holds = [];
  await ask();
  backend.faults.push({ method: 'GET', path, status: 500, times: 1 });
  answer.release();
  await first;
  expect(store.getState().blocks).toMatchObject({ isKnown: true, isError: false });
});

it('takes the blocks of the former vehicle for none of the next one', async () => {
  await signIn({ plate: 'LIV1A00' });
  const path = '/v2/vehicle/id/101/restrictions';
  const body = { data: { blocks: [{ type: 'JUDICIAL', title: 'Restrição', description: '' }] } };
  backend.faults.push({ method: 'GET', path, status: 200, body, times: 1 });
  const answer = backend.hold(path);
  const former = store.dispatch(requestVehicleRestrictions({ vehicleId: 101 }));
  await store.dispatch(requestVehicleRestrictions({ vehicleId: 102 }));
  answer.release();
  await former;
  expect(store.getState().blocks).toMatchObject({ blocks: [], isKnown: true });
});

it('keeps what is known of the blocks while it only looks once more, and where that fails', async () => {
  await signIn({ plate: 'LIV1A00' });
  const ask = (isRepeated?: boolean) => store.dispatch(requestVehicleRestrictions({ vehicleId: 102, isRepeated }));
  await ask();
  backend.faults.push({ method: 'GET', path: '/v2/vehicle/*', status: 500, times: 1 });
  const failing = ask(true);
  expect(store.getState().blocks.isKnown).toBe(true);
  await failing;
  expect(store.getState().blocks).toMatchObject({ blocks: [], isKnown: true, isError: false });

  const blocks = [{ type: 'JUDICIAL', title: 'Restrição', description: '' }];
  backend.db.vehicles[102]!.blocks = blocks;
  await ask(true);
  expect(store.getState().blocks.blocks).toEqual(blocks);
});

it('soon finds the blocks of a vehicle that was just saved, though their service does not know it yet', async () => {
  await signIn({ plate: 'BLQ2B02' });
  notePlate('BLQ2B02');
  backend.faults.push({ method: 'GET', path: '/v2/vehicle/*', status: 404, times: 2 });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const { id } = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === 'BLQ2B02')!;
  await store.dispatch(requestVehicleRestrictions({ vehicleId: id }));
  expect(store.getState().blocks).toMatchObject({ isKnown: false, isError: false });
  await jest.advanceTimersByTimeAsync(7000);
  expect(store.getState().blocks.blocks).toHaveLength(1);

  // But not once the person has gone on to another vehicle.
  const answer = { method: 'GET', path: '/v2/vehicle/*', times: 1 };
  backend.faults.push({ ...answer, status: 404 }, { ...answer, status: 200, body: { data: { blocks: [] } } });
  await store.dispatch(requestVehicleRestrictions({ vehicleId: id }));
  await store.dispatch(requestVehicleRestrictions({ vehicleId: 102 }));
  await jest.advanceTimersByTimeAsync(7000);
  expect(store.getState().blocks.blocks).toEqual([]);
  jest.useRealTimers();
});
