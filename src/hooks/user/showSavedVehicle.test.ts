import { backend } from '@test/backend';
import { mount, openApp, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { savePlateApi } from '@/api/plate/savePlateApi';
import { store } from '@/store/store';

import { showSavedVehicle } from './showSavedVehicle';

const USER = { method: 'GET', path: '/user-with-car' };

/** The person has saved a plate, but their record can't be loaded for the whole waiting time. */
const saveInVain = async () => {
  const user = await signIn();
  const vehicle = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === 'MUL4T04')!;
  Object.assign(user, { lastVehicleId: vehicle.id, vehicleIds: [vehicle.id] });
  backend.faults.push({ ...USER, status: 500, times: Infinity });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const shown = showSavedVehicle();
  await jest.advanceTimersByTimeAsync(12_000);
  await shown;
};

afterEach(() => jest.useRealTimers());

it('never invites somebody to add the vehicle they have just saved, and shows it with another try', async () => {
  await saveInVain();
  jest.useRealTimers();
  await mount('TabOutlet');
  const retry = await screen.findByRole('button', { name: 'Tentar de novo' });
  expect(screen.queryByText('Cadastre seu veículo')).toBeNull();

  backend.faults = [];
  await fireEvent.press(retry);
  expect(await screen.findByText('HONDA - CG 160 TITAN')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Tentar de novo' })).toBeNull());
});

it('goes on asking by itself', async () => {
  await saveInVain();
  backend.faults = [];
  await jest.advanceTimersByTimeAsync(30_000);
  expect(store.getState().user).toMatchObject({ savedVehicle: undefined, user: { lastVehicleId: expect.any(Number) } });
});

it('shows the vehicle that was saved last, however late the record names it, and the former one again when it is saved anew', async () => {
  await signIn({ plate: 'MUL4T04', lastPlate: 'MUL4T04' });
  backend.db.lag = 8000;
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  const save = async (plate: string) => {
    await savePlateApi.saveLicensePlate({ plate });
    const shown = showSavedVehicle();
    await jest.advanceTimersByTimeAsync(10_000);
    await shown;
    return store.getState().user.user.lastPlate;
  };
  expect(await save('ABC1D23')).toBe('ABC1D23');
  expect(await save('MUL4T04')).toBe('MUL4T04');
});

it('waits for a vehicle that was saved just before the app was opened anew', async () => {
  const user = await signIn();
  await savePlateApi.saveLicensePlate({ plate: 'MUL4T04' });
  const { lastVehicleId, lastPlate } = user;
  Object.assign(user, { lastVehicleId: undefined, lastPlate: undefined });
  store.dispatch({ type: 'LOGOUT_SUCCESS' });
  await openApp();
  await waitFor(() => expect(store.getState().user.savedVehicle).toBe('awaited'));
  expect(screen.queryByText('Cadastre seu veículo')).toBeNull();
  Object.assign(user, { lastVehicleId, lastPlate });
  expect(await screen.findByText('HONDA - CG 160 TITAN')).toBeOnTheScreen();
});
