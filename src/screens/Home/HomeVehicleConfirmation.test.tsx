import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mount } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { selectUseCase } from '@/store/onboarding/onboarding';
import { store } from '@/store/store';

const PHONE = '11987654321';

/** A person who has signed up before signs in with a plate. They may already have a vehicle. */
const signInWith = async (plate: string, ownPlate?: string) => {
  const own = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === ownPlate);
  backend.db.users[PHONE] = {
    id: 'antiga',
    phone: PHONE,
    name: 'Ana Lima',
    completedOnboarding: true,
    vehicleIds: own ? [own.id] : [],
    lastVehicleId: own?.id,
  };
  await mount('LoginPhoneAndPlate');
  await fireEvent.changeText(await screen.findByLabelText('Placa do veículo'), plate);
  await fireEvent.changeText(screen.getByLabelText('Celular*'), PHONE);
  await press('Próximo');
  await fireEvent.changeText(await screen.findByLabelText('Código de 4 dígitos'), backend.db.codes[PHONE]!);
};

const expectToCorrect = async (plate: string) =>
  expect(await screen.findByLabelText('Placa do veículo')).toHaveProp('value', plate);

it('shows the vehicle that was found, to be confirmed or corrected', async () => {
  await signInWith('MUL4T04');
  expect(await screen.findByText('MUL 4T04')).toBeOnTheScreen();
  await press('Corrigir');
  await expectToCorrect('MUL4T04');
});

it('waits for a vehicle that comes late, and makes it the current one', async () => {
  await setRemoteValues({ test_ab_async_vehicle_data_onboarding: true });
  backend.db.lateLookups.DEM1A11 = { seconds: 0.5 };
  await signInWith('DEM1A11', 'LIV1A00');
  await press('Confirmar');
  expect(await screen.findByText('HYUNDAI - HB20 1.0')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Confirmar' })).toBeNull();
});

it.each([
  ['BAH1A10', 'Ainda não atendemos veículos da Bahia.'],
  ['LIM4F03', 'Você chegou ao limite de consultas de placa por hoje.'],
  ['SRV5R00', /^Por enquanto, não conseguimos verificar a placa digitada/],
])('says why %s was refused, and keeps it to be corrected', async (plate, words) => {
  await signInWith(plate);
  expect(await screen.findByText(words)).toBeOnTheScreen();
  await press('Adicionar outro veículo', 'link');
  await expectToCorrect(plate);
});

it('says so too where the connection was lost', async () => {
  backend.faults.push({ method: 'GET', path: '/v2/vehicle/license-plate/*', status: 0, times: 1 });
  await signInWith('MUL4T04');
  expect(await screen.findByText(/^Por enquanto, não conseguimos verificar a placa digitada/)).toBeOnTheScreen();
});

it('tells a refusal over the vehicle that somebody has, which stays', async () => {
  await signInWith('BAH1A10', 'LIV1A00');
  expect(await screen.findByRole('heading', { name: 'Estado não atendido' })).toBeOnTheScreen();
  expect(screen.getByText('VW - GOL 1.6')).toBeOnTheScreen();
  await press('Tentar novamente');
  await expectToCorrect('BAH1A10');
});

it('asks for the RENAVAM where that is missing, and offers it again on Home', async () => {
  await signInWith('RNV3F03');
  await screen.findByLabelText('Número do Renavam*');
  await press('Voltar');
  await waitFor(() => expect(screen.queryByLabelText('Número do Renavam*')).toBeNull());
  await press('Informar Renavam');
  expect(await screen.findByText('RNV3F03')).toBeOnTheScreen();
});

it('takes a vehicle that comes after everybody has stopped waiting', async () => {
  const { setTimeout: start } = globalThis;
  // Shortens this long wait for the test.
  globalThis.setTimeout = ((run: () => void, wait?: number) =>
    start(run, wait === 45_000 ? 100 : wait)) as typeof start;
  await setRemoteValues({ test_ab_async_vehicle_data_onboarding: true });
  backend.db.lateLookups.DEM1A11 = { seconds: 3 };
  await signInWith('DEM1A11');
  expect(await screen.findByText(/^Por enquanto, não conseguimos verificar a placa digitada/)).toBeOnTheScreen();
  expect(await screen.findByText(/HB20 1.0/)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Confirmar' })).toBeNull();
  globalThis.setTimeout = start;
});

it.each([
  ['MUL4T04', 'R$ 912,33', {}, 'RefactoredCheckout'],
  ['IPV5A16', 'Cota única', { test_ab_onboarding_ipva_experience: true }, 'IpvaScreen'],
])('leads who signed up to pay for %s on to the payment', async (plate, debit, values, route) => {
  await setRemoteValues(values);
  store.dispatch(selectUseCase('DEBITOS'));
  await signInWith(plate);
  await screen.findAllByText(debit, { includeHiddenElements: true });
  await press('Confirmar');
  await expectEvent('uxcam', { screen: route });
  expect(backend.db.users[PHONE]!.completedActions).toMatchObject({ ipvaScreen: {} });
});
