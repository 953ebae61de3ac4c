/*
 * Runs the plate screen against a simulated backend, from typing to the greeting on Home. The
 * helpers open the screen, type a plate and press the button; the tests then compare what is shown
 * with what the backend or the store holds. They cover refusals, a plate that needs its RENAVAM, a
 * converted plate, the checks before sending and skipping. Each test signs in before it opens the
 * screen.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { store } from '@/store/store';

const PHONE = '11987654321';
/**
 * A function, so that every call reads the record anew. A value kept from before a save could miss
 * the change.
 */
const user = () => backend.db.users[PHONE]!;

const plateField = () => screen.getByLabelText('Placa do veículo');

/**
 * The parameter only sets isOnboarding. The route is LicensePlate in both cases, so the screen
 * treats each test as a sign-up.
 */
const open = async (isOnboarding = true) => {
  await mount('LicensePlate', { finishSetup: true, isOnboarding });
  await screen.findByLabelText('Placa do veículo');
};

/**
 * Returns after the press, without waiting for the save. Callers have to wait for the result
 * themselves.
 */
const register = async (plate: string) => {
  await fireEvent.changeText(plateField(), plate);
  await press('Próximo');
};

// 403 and 404 have their own texts, while the other three statuses share one.
it.each([
  [403, 'Limite de consulta de placas'],
  [404, 'Ops! Ainda não atendemos no seu estado!'],
  [412, 'Ops! Algo deu errado...'],
  [500, 'Ops! Algo deu errado...'],
  [0, 'Ops! Algo deu errado...'],
])('tells why a plate is refused (%i), and changes neither what was typed nor the vehicle', async (status, words) => {
  // The account starts with a vehicle, so that the test can prove that a refusal leaves it in
  // place.
  const { lastVehicleId } = await signIn({ plate: 'LIV1A00' });
  await open();
  // Only one request fails. The second attempt below, with the same plate, gets through.
  backend.faults.push({ method: 'POST', path: '/v2/onboarding/save-plate', status, times: 1 });
  await register('ABC1D23');

  expect(await screen.findByText(words, { exact: false })).toBeOnTheScreen();
  expect(plateField()).toHaveProp('value', 'ABC1D23');
  expect(user()).toMatchObject({ lastVehicleId });
  expect(user().withoutCar).toBeUndefined();

  // The message was about the former plate.
  await fireEvent.changeText(plateField(), 'ABC1D2');
  expect(screen.queryByText(words, { exact: false })).toBeNull();
  await register('ABC1D23');
  await waitFor(() => expect(user().lastPlate).toBe('ABC1D23'));
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  // The fields are sent without making the person wait, so they may reach the backend after Home
  // is already visible.
  await waitFor(() => expect(user()).toMatchObject({ withoutCar: false, withoutCnh: true, firstLogin: false }));
});

it('asks for the RENAVAM of a vehicle that isn’t found without', async () => {
  await signIn();
  await open();
  await register('RNV3F03');
  const renavam = await screen.findByLabelText('Renavam do veículo');
  // The RENAVAM is still empty here, and a plate that wasn't found can't be sent again without
  // one.
  await press('Próximo');
  expect(await screen.findByText('Renavam inválido')).toBeOnTheScreen();

  await fireEvent.changeText(renavam, '12345678901');
  await press('Próximo');
  await waitFor(() => expect(user().lastPlate).toBe('RNV3F03'));
});

it('saves the newer form of a plate that was converted, and says so', async () => {
  await signIn();
  await open();
  // The fifth character decides the conversion: the digit 3 becomes the letter D, so ABC1323 turns
  // into ABC1D23.
  await register('abc1323');
  expect(await screen.findByText(/Sua placa no padrão Mercosul é:\s+ABC1D23/)).toBeOnTheScreen();
  // The plate is already saved while the message is open. Pressing its button only leads on.
  expect(user().lastPlate).toBe('ABC1D23');
  await press('Valeu, Tarvio!');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
});

it('checks the plate, and no RENAVAM that has no field', async () => {
  // The setting demands a RENAVAM, but the screen applies it only while the field is visible.
  // Otherwise the person would be stopped by an error without a place to correct it.
  await setRemoteValues({ remote_config: { onboardingVehicleWithRenavam: true } });
  await signIn();
  await open(false);
  await register('ABC12');
  expect(await screen.findByText('Placa inválida')).toBeOnTheScreen();
  await register('ABC-1D23');
  await waitFor(() => expect(user().lastPlate).toBe('ABC1D23'));
  // With isOnboarding false, the request goes to the path without "onboarding". The hyphen is gone
  // from the plate, and the RENAVAM is sent as an empty string.
  expect(backend.requests.find(({ path }) => path.endsWith('/save-plate'))).toMatchObject({
    path: '/v2/save-plate',
    body: { plate: 'ABC1D23', renavam: '' },
  });
});

it.each([
  [undefined, true],
  ['ABC1D23', false],
])('can be skipped: who has the vehicle %s is without one: %s', async (plate, withoutCar) => {
  // Without a plate, the account has no vehicle, and skipping sets withoutCar to true. With one,
  // it sets false.
  await signIn({ plate });
  await open();
  await press('Pular esta etapa');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  await waitFor(() => expect(store.getState().user.user).toMatchObject({ withoutCar, withoutCnh: true }));
});
