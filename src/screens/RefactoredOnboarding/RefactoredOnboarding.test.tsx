/*
 * Runs the sign-up through the mounted app against a simulated backend. signInWith takes each test
 * as far as the typed code, and the tests then differ in the plate, the remote values and the
 * look-up's answer. Faults and holds have to be in place before signInWith, because the look-up
 * starts while it runs.
 */
import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { queryClient } from '@/api/queryClient';

const PHONE = '11987654321';
const LOOKUP = '/v2/vehicle/license-plate/ABC1D23';

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

/** Goes from the first page to the code, like a new person. */
const signInWith = async (plate: string) => {
  // The values must be set before the app is mounted. The test's own values come last, so they can
  // override the flag set here.
  await setRemoteValues({ test_ab_onboarding_lite: true, ...remoteValues });
  await mount('RefactoredOnboarding');
  await fireEvent.press(await screen.findByRole('button', { name: 'Começar' }));
  await fireEvent.press(await screen.findByRole('button', { name: /Situação do veículo/ }));
  await screen.findByLabelText('Celular*');
  // When one letter is corrected, the others must stay.
  await type('Placa do veículo', plate.slice(1));
  expect(screen.getByLabelText('Placa do veículo')).toHaveProp('value', plate.slice(1));
  await type('Placa do veículo', plate);
  await type('Celular*', PHONE);
  await press('Próximo');
  // The backend has a code for this phone only after "Próximo" has asked for one. No button is
  // pressed afterwards, since the typed code itself moves the flow on.
  await fireEvent.changeText(await screen.findByLabelText('Código de 4 dígitos'), backend.db.codes[PHONE]!);
};

let remoteValues = {};
// Keeps the flags that one test sets from reaching the next.
beforeEach(() => (remoteValues = {}));

const finish = async () => {
  await type('Nome', 'Maria Souza');
  await type('E-mail', 'maria@exemplo.com.br');
  await press('Próximo');
};

it('leads somebody new from the first page to Home, with what they typed kept on the way back', async () => {
  // Without a plate there is no vehicle to look up, so the name and e-mail step follows directly.
  await signInWith('');
  expect(await screen.findByText('Informe seu nome e e-mail')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Próximo' })).toBeDisabled();
  await fireEvent.press(screen.getByRole('checkbox'));
  // The checked box has enabled the button, so this press reaches the validation, which refuses
  // the empty e-mail.
  await press('Próximo');
  expect(await screen.findByText('E-mail inválido')).toBeOnTheScreen();

  await press('Voltar');
  await press('Voltar');
  await fireEvent.press(await screen.findByRole('button', { name: /Consultar e pagar/ }));
  expect(await screen.findByLabelText('Celular*')).toHaveProp('value', '(11) 98765-4321');
  // This time no code is typed before the name step appears.
  await press('Próximo');
  await screen.findByText('Informe seu nome e e-mail');
  await finish();
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  // finish doesn't touch the checkbox, so acceptTerms also shows that the earlier tick was kept.
  expect(backend.db.users[PHONE]).toMatchObject({ email: 'maria@exemplo.com.br', acceptTerms: true });
});

it('stays busy after the code until the look-up has ended, and asks for the state where that is needed', async () => {
  remoteValues = {
    test_ab_async_vehicle_data_onboarding: true,
    test_ab_request_vehicle_uf_onboarding_v2: 'test',
  };
  const path = '/v4/vehicle/license-plate/ABC1D23/lite';
  const options = [{ label: 'São Paulo', value: 'SP' }];
  const body = { error: { code: 'REQUEST_UF', extra_args: { options } } };
  // The fault answers once. The second look-up, which carries the chosen state, gets through.
  backend.faults.push({ method: 'GET', path, status: 412, body, times: 1 });
  const lookup = backend.hold(path);
  await signInWith('ABC1D23');

  await waitFor(() => expect(screen.queryByLabelText('Código de 4 dígitos')).toBeNull());
  expect(screen.getByRole('button', { name: 'Próximo' })).toBeDisabled();
  lookup.release();
  const state = await screen.findByRole('radio', { name: 'São Paulo' });
  // The look-up is over, so the button is now disabled for another reason: no state has been
  // chosen.
  expect(screen.getByRole('button', { name: 'Próximo' })).toBeDisabled();
  await fireEvent.press(state);
  await press('Próximo');
  expect(await screen.findByText('Informe seu nome e e-mail')).toBeOnTheScreen();
  // Both look-ups use the same path, so the last one is the one to check.
  expect(backend.requests.findLast((request) => request.path === path)!.query).toEqual({ requestedUf: 'SP' });

  await press('Voltar');
  expect(await screen.findByRole('radio', { name: 'São Paulo' })).toBeChecked();
});

it('takes who has signed up before to Home once the look-up has ended, whatever it says', async () => {
  backend.db.users[PHONE] = { id: 'antiga', phone: PHONE, name: 'Ana Lima', completedOnboarding: true, vehicleIds: [] };
  backend.faults.push({ method: 'GET', path: LOOKUP, status: 403, times: 1 });
  await signInWith('ABC1D23');
  expect(await screen.findByText('Oi Ana, tudo certo?')).toBeOnTheScreen();
});

it('does not pull along who went back during the look-up', async () => {
  backend.faults.push({ method: 'GET', path: LOOKUP, status: 404, times: 1 });
  const lookup = backend.hold(LOOKUP);
  await signInWith('ABC1D23');
  await waitFor(() => expect(screen.queryByLabelText('Código de 4 dígitos')).toBeNull());
  await press('Voltar');
  lookup.release();
  // These waits make the final check meaningful. First the held answer must have been used, then
  // no mutation may be running, and then one more turn lets the remaining callbacks run. Without
  // them the check could pass before a late navigation happens.
  await waitFor(() => expect(backend.faults[0]!.times).toBe(0));
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  await act(() => new Promise(setImmediate));
  expect(screen.getByText('O que você está buscando?')).toBeOnTheScreen();
});
