import * as network from '@react-native-community/netinfo';
import { backend } from '@test/backend';
import { expectErrors } from '@test/errors';
import { mount, openApp, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState, Linking } from 'react-native';

import { sendWaitingEvents } from '@/analytics/analytics';
import { setCars } from '@/api/auth/cars';
import { queryClient } from '@/api/queryClient';
import { getConfig } from '@/config/remoteValues';
import { getTestABConfig } from '@/config/testAB';
import { credentialStore } from '@/platform/credentialStore';
import { store } from '@/store/store';

import { finishStart } from './afterFirstScreen';
import { decideRoute } from './decideRoute';

expectErrors(/Sem conexão/, /Tempo esgotado/);

const mockedNetwork = jest.mocked(network);

const fail = (method: string, path: string, status = 0) =>
  backend.faults.push({ method, path, status, times: Infinity });

const received = (path: string) => backend.requests.filter((request) => request.path === path);

describe('every start ends on a screen that can be used', () => {
  it('for somebody new', async () => {
    await openApp();

    expect(await screen.findByText('Começar')).toBeOnTheScreen();
    expect(received('/verify-user')).toHaveLength(0);
  });

  it('for somebody who is signed in, whatever outside service is down', async () => {
    fail('POST', '/events/*');
    fail('GET', '/remote-config', 503);
    await signIn({ plate: 'ABC1D23' });
    await openApp();

    expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
    expect(screen.getByRole('tab', { name: 'Início', selected: true })).toBeOnTheScreen();
  });

  it('without a connection, and goes on when it is back', async () => {
    await signIn({ plate: 'ABC1D23' });
    backend.requests = [];
    mockedNetwork.fetch.mockResolvedValueOnce({ isConnected: false } as network.NetInfoState);
    await openApp();

    expect(await screen.findByText('Você está sem conexão')).toBeOnTheScreen();
    expect(received('/verify-user')).toHaveLength(0);

    const listeners = mockedNetwork.addEventListener.mock.calls.map(([listener]) => listener);
    await act(async () => listeners.forEach((report) => report({ isConnected: true } as network.NetInfoState)));
    expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
  });

  it.each([{ status: 500 }, { status: 0 }, { status: 200, body: { user: {} } }])(
    'when the services can’t say who it is (%j), and goes on once they can',
    async (fault) => {
      await signIn({ plate: 'ABC1D23' });
      backend.faults.push({ method: 'POST', path: '/verify-user', times: Infinity, ...fault });
      await openApp();
      expect(await screen.findByText('Não conseguimos falar com o Tarvio')).toBeOnTheScreen();
      expect(received('/onboarding/value-proposition')).toHaveLength(0);

      backend.faults = [];
      await fireEvent.press(screen.getByText('Tentar de novo'));
      expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
    },
  );

  it('when the sign-in is refused', async () => {
    await signIn();
    // When the app opens, it doesn't know the person yet.
    store.dispatch({ type: 'LOGOUT_SUCCESS' });
    fail('POST', '/verify-user', 401);
    await openApp();

    expect(await screen.findByText('Começar')).toBeOnTheScreen();
    expect(received('/onboarding/value-proposition')[0]!.headers['x-tarvio-use-case']).toBe('ERROR_INITIAL_SCREEN');
  });

  it('when every service is silent', async () => {
    jest.useFakeTimers();
    const held = ['/remote-config', '/onboarding/value-proposition'].map((path) => backend.hold(path));
    const decision = decideRoute();
    await jest.advanceTimersByTimeAsync(15_000);
    expect(await decision).toEqual({ name: 'LoginPhone' });

    // The start no longer waits for the remote values, but they still count when they come later.
    expect(getConfig('orderUrl')).toBeNull();
    for (const { release } of held) release();
    await jest.advanceTimersByTimeAsync(100);
    expect(getTestABConfig().isFromDefault).toBe(false);
    expect(getConfig('orderUrl')).toMatch(/^http/);

    jest.useRealTimers();
  });
});

/** Lets the start run for so many seconds in no time. */
const letRun = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

describe('an answer that comes after the message still counts, and once', () => {
  const isExcused = () => screen.queryByText('Não conseguimos falar com o Tarvio') !== null;
  const isOpen = () => screen.queryByText('Oi Maria, tudo certo?') !== null;

  beforeEach(() => signIn({ plate: 'ABC1D23' }));
  afterEach(() => jest.useRealTimers());

  it.each(['from the services', 'from the phone itself'])('%s', async (where) => {
    const answer = backend.hold('/verify-user');
    const secret = Promise.withResolvers<void>();
    const { getValue } = credentialStore;
    if (where === 'from the phone itself') {
      backend.holds = [];
      jest.spyOn(credentialStore, 'getValue').mockImplementation((key) => secret.promise.then(() => getValue(key)));
    }
    jest.useFakeTimers();
    await openApp();
    await letRun(9);
    expect(isExcused()).toBe(false);
    await letRun(2);
    expect(isExcused()).toBe(true);

    answer.release();
    secret.resolve();
    await letRun(1);
    expect([isExcused(), isOpen()]).toEqual([false, true]);
  });

  it.each(['first', 'second'])('of the %s try, after the person has tried again', async (which) => {
    const answers = [backend.hold('/verify-user')];
    jest.useFakeTimers();
    await openApp();
    await letRun(11);
    backend.holds = [];
    answers.push(backend.hold('/verify-user'));
    await fireEvent.press(screen.getByText('Tentar de novo'));
    await letRun(1);
    expect([isExcused(), received('/verify-user').length]).toEqual([false, 3]);

    const [now, later] = which === 'first' ? answers : answers.reverse();
    now!.release();
    await letRun(1);
    expect(isOpen()).toBe(true);
    await fireEvent.press(screen.getByRole('tab', { name: 'Pedidos' }));
    const asked = received('/get-vehicle/id/101').length;
    later!.release();
    await letRun(11);
    expect(screen.getByRole('tab', { name: 'Pedidos', selected: true })).toBeOnTheScreen();
    expect([isExcused(), received('/get-vehicle/id/101').length]).toEqual([false, asked]);
  });

  it('also if it refuses the sign-in', async () => {
    store.dispatch({ type: 'LOGOUT_SUCCESS' });
    const answer = backend.hold('/verify-user');
    fail('POST', '/verify-user', 401);
    jest.useFakeTimers();
    await openApp();
    await letRun(11);
    expect(isExcused()).toBe(true);
    answer.release();
    await letRun(1);
    expect(screen.getByText('Começar')).toBeOnTheScreen();
  });

  it('but takes nobody away from what they have opened there', async () => {
    await setCars([
      { plate: 'ABC1D23', year: 2025, model: 'UP', uri: `data:application/pdf;base64,${btoa('%PDF-1.4')}` },
    ]);
    const answer = backend.hold('/verify-user');
    jest.useFakeTimers();
    await openApp();
    await letRun(11);
    await fireEvent.press(screen.getByText('Ver meus documentos'));
    answer.release();
    await letRun(11);
    expect(screen.getByRole('link', { name: /Documento 2025/ })).toBeOnTheScreen();
  });
});

it('gets the remote values as soon as the connection or the app comes back, and then no more', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const asked = () => received('/remote-config').length;
  fail('GET', '/remote-config');
  void finishStart();
  await waitFor(() => expect(listen).toHaveBeenCalled());
  await waitFor(() => expect(asked()).toBe(1));
  await new Promise(setImmediate);
  const [, comeBack] = listen.mock.lastCall!;
  const report = (isConnected: boolean) =>
    mockedNetwork.addEventListener.mock.lastCall![0]({ isConnected } as network.NetInfoState);

  report(false);
  comeBack('active');
  await waitFor(() => expect(asked()).toBe(2));
  backend.faults = [];
  await waitFor(() => {
    report(true);
    expect(getTestABConfig().isFromDefault).toBe(false);
  });
  const enough = asked();
  report(true);
  comeBack('active');
  await new Promise(setImmediate);
  expect(asked()).toBe(enough);
});

it('does its last tasks once the connection brings their code', async () => {
  const load = jest.fn(() => jest.requireActual<object>('./Afterwards'));
  load.mockImplementationOnce(() => {
    throw new Error('Sem conexão');
  });
  jest.doMock('./Afterwards', load);
  const listen = jest.spyOn(AppState, 'addEventListener');
  await openApp();
  await waitFor(() => expect(load).toHaveBeenCalledTimes(1));
  expect(received('/settings/check/update')).toHaveLength(0);

  await act(async () => listen.mock.calls.forEach(([, comeBack]) => comeBack('active')));
  await waitFor(() => expect(received('/settings/check/update')).toHaveLength(1));
  jest.dontMock('./Afterwards');
});

it('asks somebody who signed in with a plate for their name alone', async () => {
  const { phone } = await signIn({ plate: 'ABC1D23', name: undefined, completedOnboarding: false });
  await openApp();
  await fireEvent.press(await screen.findByText('Começar'));
  await fireEvent.changeText(await screen.findByLabelText('Nome'), 'Ana Lima');
  await fireEvent.changeText(screen.getByLabelText('E-mail'), 'ana@exemplo.com.br');
  await fireEvent.press(screen.getByRole('checkbox'));
  await fireEvent.press(screen.getByText('Próximo'));
  expect(await screen.findByText('Oi Ana, tudo certo?')).toBeOnTheScreen();
  await waitFor(() => expect(backend.db.users[phone]).toMatchObject({ completedOnboarding: true }));
});

it.each([
  [true, {}, 'ValueProposition'],
  [true, { test_ab_refactored_onboarding_v3: 'test' }, 'RefactoredOnboarding'],
  [false, {}, 'LoginPhone'],
  [false, { test_ab_refactored_onboarding_v3: 'test' }, 'LoginPhone'],
])('begins the sign-up by texts (%s) and experiments %j on %s', async (hasTexts, values, name) => {
  if (!hasTexts) backend.db.onboarding = {};
  await setRemoteValues(values);

  expect(await decideRoute()).toEqual({ name });
});

it('offers an update once the first screen stands, and leaves a forced one no way round, whenever the answer comes', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  backend.db.appUpdate = { action: 'suggest', text: 'Há uma versão nova.' };
  const app = await openApp();
  await screen.findByText('Começar');

  expect(await screen.findByText('Há uma versão nova.')).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Atualizar!'));
  expect(openURL).toHaveBeenCalledTimes(1);
  await fireEvent.press(screen.getByText('Atualizar depois'));
  expect(screen.queryByText('Há uma versão nova.')).toBeNull();
  await app.unmount();
  queryClient.clear();

  backend.db.appUpdate = { action: 'force', text: 'Atualize para continuar.' };
  fail('GET', '/settings/check/update');
  const listen = jest.spyOn(AppState, 'addEventListener');
  backend.requests = [];
  await openApp();
  await waitFor(() => expect(received('/settings/check/update')).toHaveLength(1));
  backend.faults = [];
  await act(async () => listen.mock.calls.forEach(([, comeBack]) => comeBack('active')));
  expect(await screen.findByText('Atualize para continuar.')).toBeOnTheScreen();
  expect(screen.queryByText('Atualizar depois')).toBeNull();
});

it('asks for what Home shows once, before its screen is there', async () => {
  await signIn({ plate: 'ABC1D23', lastPlate: 'ABC1D23' });
  backend.requests = [];
  await decideRoute();
  const asked = ['/get-vehicle/id/101', '/v2/services/101', '/v2/car/license-plate/ABC1D23/debits/group'];
  await waitFor(() => expect(backend.requests.map(({ path }) => path)).toEqual(expect.arrayContaining(asked)));

  await mount('TabOutlet');
  await screen.findByText('R$ 1.155,02');
  for (const path of asked) expect(received(path)).toHaveLength(1);
  expect(received(asked[2]!)[0]!.headers['x-tarvio-use-case']).toBe('DEFAULT');
});

it('reports to every outside service once the first screen stands, whatever one of them does', async () => {
  fail('POST', '/events/adjust');
  await signIn({ plate: 'ABC1D23' });
  await openApp();
  await screen.findByText('Oi Maria, tudo certo?');
  await waitFor(() => expect(received('/v1/user-activity')).toHaveLength(1));
  await act(async () => sendWaitingEvents());

  await waitFor(() => expect(Object.keys(backend.events)).toEqual(expect.arrayContaining(SERVICES)));
  const told = () => backend.events.amplitude as { event?: string; userId?: string }[];
  await waitFor(() => expect(told().at(-1)?.userId).toBe('11987654321'));
  const tags = backend.events.amplitude!.findLast((call) => JSON.stringify(call).includes('Feature Tags'));
  expect(tags).toMatchObject({ userProperties: { 'Feature Tags': expect.any(Array) } });
});

const SERVICES = ['uxcam', 'amplitude', 'braze', 'firebase'];
