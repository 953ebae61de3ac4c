import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount } from '@test/mount';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { logEvent, sendEveryEvent } from '@/analytics/analytics';
import { generateSMSCode } from '@/store/auth/auth';
import { store } from '@/store/store';

const PHONE = '11987654321';

const open = async () => {
  await store.dispatch(generateSMSCode(PHONE));
  await mount('LoginSMSCode');
  await screen.findByLabelText('Código de 4 dígitos');
};

const type = (code = backend.db.codes[PHONE]!) =>
  fireEvent.changeText(screen.getByLabelText('Código de 4 dígitos'), code);

const callsTo = (path: string) => backend.requests.filter((request) => request.path === path).length;

it('signs in somebody new as soon as the code is whole, and tells the services who it is', async () => {
  await open();
  await type(backend.db.codes[PHONE]!.slice(0, 3));
  expect(callsTo('/verify-code')).toBe(0);
  await type();

  expect(await screen.findByLabelText('Nome')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Código de 4 dígitos')).toBeNull();
  logEvent('SIGNUP');
  await sendEveryEvent();
  await waitFor(() =>
    expect(backend.events.firebase).toContainEqual(
      expect.objectContaining({ userProperties: { first_login_date: expect.stringMatching(/000$/) } }),
    ),
  );
  expect(backend.events.uxcam).toContainEqual(expect.objectContaining({ userId: PHONE }));
  expect(backend.events.tarvio).toContainEqual(
    expect.objectContaining({ name: 'Signup', user: { id: backend.db.users[PHONE]!.id, phone: PHONE } }),
  );
});

it('takes who has signed up before to Home', async () => {
  backend.db.users[PHONE] = { id: 'antiga', phone: PHONE, name: 'Ana Lima', completedOnboarding: true, vehicleIds: [] };
  await open();
  await type();
  expect(await screen.findByText('Oi Ana, tudo certo?')).toBeOnTheScreen();
  // The remote values couldn't be loaded before. They load at the sign-in.
  await waitFor(() => expect(callsTo('/remote-config')).toBe(1));
});

it.each([500, 200])('never invites who was here before to add a vehicle for want of a record (%i)', async (status) => {
  backend.db.users[PHONE] = {
    id: 'antiga',
    phone: PHONE,
    name: 'Ana Lima',
    completedOnboarding: true,
    vehicleIds: [102],
    lastVehicleId: 102,
  };
  backend.faults.push({ method: 'GET', path: '/user-with-car', status, body: {}, times: 2 });
  await open();
  await type();
  await screen.findByRole('tab', { name: 'Início' });
  expect(screen.queryByText('Cadastre seu veículo')).toBeNull();
  expect(await screen.findByText('VW - GOL 1.6')).toBeOnTheScreen();
  expect(screen.getByText('Oi Ana, tudo certo?')).toBeOnTheScreen();
});

it('says of a refused code alone that it is wrong, and tries a lost one again', async () => {
  await open();
  await type('0000');
  expect(await screen.findByText('Ops! Código inválido!')).toBeOnTheScreen();
  await press('Valeu, Tarvio!');

  backend.faults.push({ method: 'POST', path: '/verify-code', status: 0, times: 1 });
  await type();
  expect(await screen.findByText(/Confira sua conexão/)).toBeOnTheScreen();
  expect(screen.queryByText('Ops! Código inválido!')).toBeNull();
  await press('Tentar de novo');
  expect(await screen.findByLabelText('Nome')).toBeOnTheScreen();
});

it('doesn’t call a code mistyped that may have counted before its answer got lost', async () => {
  await open();
  const right = backend.db.codes[PHONE]!;
  backend.faults.push({ method: 'POST', path: '/verify-code', status: 429, times: 1 });
  await type(right);
  await screen.findByText(/tente de novo em instantes/);
  delete backend.db.codes[PHONE];
  await press('Tentar de novo');
  expect(await screen.findByText(/Confira se é o do SMS ou peça outro/)).toBeOnTheScreen();
  expect(screen.queryByText('Ops! Código inválido!')).toBeNull();
  expect(screen.getByRole('button', { name: /Reenviar código/ })).toBeEnabled();
});

describe('while no code comes', () => {
  beforeEach(() => void jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate', 'nextTick'] }));
  afterEach(() => void jest.useRealTimers());

  const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

  it('sends another after half a minute, counts again only when it went out, and then offers help', async () => {
    await open();
    expect(screen.getByRole('button', { name: 'Aguarde 30s' })).toBeDisabled();
    await wait(30);
    expect(screen.getByRole('button', { name: 'Aguarde 0s' })).toBeDisabled();
    await wait(1);

    backend.faults.push({ method: 'POST', path: '/sms-code', status: 500, times: 1 });
    await press(/Reenviar código/);
    expect(screen.getByText(/Confirme seu número\s+\(11\) 98765-\u20604321/)).toBeOnTheScreen();
    expect(screen.getByText(/Confira se o número está correto/)).toBeOnTheScreen();
    await press('Sim, está certo');
    await wait(0);
    expect(screen.getByText(/tente de novo/)).toBeOnTheScreen();

    await press(/Reenviar código/);
    await press('Sim, está certo');
    await wait(0);
    expect(screen.getByRole('button', { name: /Aguarde/ })).toBeDisabled();
    expect(screen.queryByText(/Chama o Tarvio/)).toBeNull();
    await wait(31);
    expect(screen.getByText('Caso não tenha recebido Chama o Tarvio')).toBeOnTheScreen();
    expect(callsTo('/sms-code')).toBe(3);
  });
});
