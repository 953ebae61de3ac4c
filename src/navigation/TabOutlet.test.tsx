import { backend, sendPush } from '@test/backend';
import { prepareReturn } from '@test/comeBack';
import { tellConnection } from '@test/connection';
import { signInWithLicense } from '@test/license';
import { mount, mountOverTabs, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { Linking, NativeModules } from 'react-native';

import { sendWaitingEvents } from '@/analytics/analytics';
import type { Order } from '@/api/orders/order';
import { queryClient, type QueryName, renew } from '@/api/queryClient';

const open = async () => {
  await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet');
  await screen.findByText('Oi Maria, tudo certo?');
  await waitFor(() => expect(requested()).toContain(DEBITS));
};

const DEBITS = '/v2/car/license-plate/ABC1D23/debits/group';
const requested = () => backend.requests.map(({ path }) => path);

const clicks = () =>
  ((backend.events.firebase ?? []) as { event?: string }[]).filter(({ event }) => event === 'app_home_click');

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('tab', { name }));

it('leads to each tab and back, and tells the analytics once', async () => {
  await open();
  await press('Veículo');
  await press('Veículo');
  expect(screen.getByRole('tab', { name: 'Veículo', selected: true })).toBeOnTheScreen();
  await press('Início');
  expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();

  await sendWaitingEvents();
  await waitFor(() => expect(clicks()).toHaveLength(1));
  expect(clicks()).toMatchObject([{ properties: { target: 'tab', identifier: 'veiculos' } }]);
});

it('draws the clock of the phone in white over the dark top of Home alone', async () => {
  const setStyle = jest.spyOn(NativeModules.StatusBarManager, 'setStyle');
  const last = () => setStyle.mock.lastCall?.[0];
  await open();
  await waitFor(() => expect(last()).toBe('light-content'));
  await press('Veículo');
  await waitFor(() => expect(last()).toBe('dark-content'));
  await press('Início');
  await waitFor(() => expect(last()).toBe('light-content'));
  await fireEvent.press(await screen.findByRole('button', { name: 'Perfil' }));
  await waitFor(() => expect(last()).toBe('dark-content'));
});

it('takes nobody away from what they opened right after the press on a tab', async () => {
  await open();
  const profile = screen.getByRole('button', { name: 'Perfil' });
  await press('Veículo');
  await fireEvent.press(profile);
  expect(await screen.findByText('Dados da Conta')).toBeOnTheScreen();
  await waitFor(() => expect(screen.getByRole('tab', { name: 'Veículo', hidden: true, selected: true })).toBeTruthy());
  expect(screen.getByText('Dados da Conta')).toBeOnTheScreen();
});

it('marks the orders when a message tells that one was concluded, until they are opened', async () => {
  await setRemoteValues({ test_ab_comprovantes_no_app: 'test' });
  await open();
  await waitFor(() => expect(requested()).toContain('/orders'));
  const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();
  const conclude = async (updated_at: string) => {
    backend.db.orders.ABC1D23 = [{ id: 1, status: 'CONCLUIDO', updated_at } as Order];
    backend.requests = [];
    await sendPush('order-11987654321-status');
    await waitFor(() => expect(requested()).toContain('/orders'));
  };
  await conclude(daysAgo(16));
  expect(screen.queryByLabelText('Novidades em')).toBeNull();
  await conclude(daysAgo(15));
  expect(await screen.findByLabelText('Novidades em')).toBeOnTheScreen();

  await press(/Pedidos$/);
  await press('Início');
  expect(screen.queryByLabelText('Novidades em')).toBeNull();
});

it('takes nobody away from their orders when the remote values come late', async () => {
  await open();
  await press('Pedidos');
  const page = await screen.findByText('Meus Pedidos');
  await act(() => setRemoteValues({ test_ab_comprovantes_no_app: 'test' }));
  expect(await screen.findByRole('button', { name: /^Comprovantes/ })).toBeOnTheScreen();
  expect(page).toBeOnTheScreen();
});

const tabs = () => screen.getAllByRole('tab').map((tab) => within(tab).getByText(/./).props.children);

it('has a tab for the licence and one for services only where there is something behind them', async () => {
  await open();
  await waitFor(() => expect(tabs()).toEqual(['Início', 'Veículo', 'CNH', 'Pedidos']));

  backend.db.insurers['101'] = { JUSTOS: { eligible: true, visible: false }, SUHAI: { eligible: true, visible: true } };
  await act(() => renew(['EligibilityInsurance']));
  await waitFor(() => expect(tabs()).toEqual(['Início', 'Veículo', 'CNH', 'Pedidos', 'Serviços']));
});

it('keeps the tabs as they were the last time until the services answer, and that of the licence while it is open', async () => {
  const licenseTab = () => screen.queryByRole('tab', { name: 'CNH' });
  backend.faults.push({ method: 'GET', path: '/v2/services/*', status: 200, body: [], times: 1 });
  backend.db.insurances['11987654321'] = [{ partner: 'SUHAICAR', status: 'CONCLUIDO' }];
  await signIn({ plate: 'ABC1D23' });
  const { unmount } = await mount('TabOutlet');
  await waitFor(() => expect(tabs()).toEqual(['Início', 'Veículo', 'Pedidos', 'Serviços']));
  await unmount();

  queryClient.clear();
  backend.faults.push({ method: 'GET', path: '/v2/services/*', status: 500, times: 1 });
  const services = backend.hold('/v2/services/*');
  await mount('TabOutlet');
  await screen.findByText('Oi Maria, tudo certo?');
  expect(tabs()).toEqual(['Início', 'Veículo', 'Pedidos', 'Serviços']);
  services.release();
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(licenseTab()).toBeNull();

  await act(() => renew(['use-tarvio-services']));
  await press('CNH');
  await waitFor(() => expect(screen.queryByText('Oi Maria, tudo certo?')).toBeNull());
  backend.faults.push({ method: 'GET', path: '/v2/services/*', status: 200, body: [], times: 1 });
  await act(() => renew(['use-tarvio-services']));
  expect(screen.getByRole('tab', { name: 'CNH', selected: true })).toBeOnTheScreen();
  await press('Início');
  await waitFor(() => expect(licenseTab()).toBeNull());
});

it('has a tab and a card for the licence of who put off the check, and has no vehicle', async () => {
  await signInWithLicense(undefined, { permission: { id: 0, status: 'NOT_FOUND' } });
  await mount('TabOutlet');
  expect(await screen.findByRole('button', { name: 'Autenticar dados' })).toBeOnTheScreen();
  expect(tabs()).toContain('CNH');
});

it('leads who has no vehicle to what the licence’s service lacks', async () => {
  await signIn({ cpf: '12345678909', state: 'SP' });
  await mount('TabOutlet');
  await fireEvent.press(await screen.findByRole('link', { name: /Nova Atualização!/ }));
  expect(await screen.findByLabelText('Nº de Registro da CNH')).toBeOnTheScreen();
  expect(tabs()).toContain('CNH');
});

it.each([
  ['a lender', () => (backend.db.lenders['101'] = { BV: { visible: true } })],
  ['a loan', () => (backend.db.loans['11987654321'] = { partner: 'BV', status: 'PENDENTE' })],
  ['an insurance', () => (backend.db.insurances['11987654321'] = [{ partner: 'SUHAICAR', status: 'CONCLUIDO' }])],
  ['nothing but an old plan', () => (backend.db.assistance['101'] = { active: true, daysLeft: -15 }), 'Início'],
  ['an assistance plan', () => (backend.db.assistance['101'] = { active: true, daysLeft: 3 })],
])('opens on the services, where an address names them and there is %s', async (_, give, opened = 'Serviços') => {
  give();
  await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet', { screen: 'ServicesScreen' });
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.getByRole('tab', { name: opened, selected: true })).toBeOnTheScreen();
});

it('follows a link past whatever lies over the tabs, and ignores one that names no place', async () => {
  const listen = jest.spyOn(Linking, 'addEventListener');
  await signIn({ plate: 'ABC1D23', email: 'maria@exemplo.com.br' });
  await mountOverTabs('Profile');
  await waitFor(() => expect(listen).toHaveBeenCalled());
  const follow = (url: string) => act(() => listen.mock.calls.forEach(([, hear]) => hear({ url })));

  await follow('tarvio://lugar-nenhum');
  await fireEvent.press(await screen.findByText('maria@exemplo.com.br'));
  expect(await screen.findByText('Alterar E-mail')).toBeOnTheScreen();
  await follow('tarvio://NotificationsOptions');
  expect(await screen.findByText('Configurações de avisos')).toBeOnTheScreen();
  expect(screen.queryByText('Alterar E-mail', { includeHiddenElements: true })).toBeNull();
  await follow('tarvio://Vehicle');
  expect(await screen.findByRole('tab', { name: 'Veículo', selected: true })).toBeOnTheScreen();
  expect(screen.getAllByText('Início', { includeHiddenElements: true })).toHaveLength(1);
});

it('fetches what may have changed when the app comes back to the front, and nothing else', async () => {
  const comeBack = prepareReturn();
  await open();
  const others: QueryName[] = ['driversLicense', 'userPermissions', 'userNotifications', 'vehicle'];
  for (const key of others) queryClient.setQueryData([key, 1], {});
  backend.requests = [];

  await comeBack();
  await waitFor(() => expect(requested()).toEqual(expect.arrayContaining([DEBITS, '/v2/services/101'])));
  expect(requested()).not.toContain('/get-vehicle/id/101');
  expect(others.filter((key) => queryClient.getQueryState([key, 1])!.isInvalidated)).toEqual(others.slice(0, 2));
});

it('shows what is there offline only while the connection is surely gone', async () => {
  await open();
  await tellConnection(null);
  expect(screen.queryByText('Você está sem conexão')).toBeNull();
  await tellConnection(false);
  expect(await screen.findByText('Você está sem conexão')).toBeOnTheScreen();
});

it('shows once how the IPVA is paid, to somebody who owes it', async () => {
  await setRemoteValues({ test_ab_tour_guide_ipva: true });
  const user = await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet');

  await waitFor(() => expect(backend.db.users[user.phone]!.completedTourIPVA).toBe(true));
});

it('keeps that tour back while another screen lies over Home', async () => {
  await setRemoteValues({ test_ab_tour_guide_ipva: true });
  const user = await signIn({ plate: 'ABC1D23', email: 'maria@exemplo.com.br' });
  await mountOverTabs('Profile');
  await waitFor(() => expect(requested()).toContain(DEBITS));
  await act(async () => new Promise((done) => setTimeout(done, 2500)));
  expect(screen.getByText('maria@exemplo.com.br')).toBeOnTheScreen();
  expect(backend.db.users[user.phone]!.completedTourIPVA).toBeUndefined();

  await fireEvent.press(screen.getByRole('button', { name: 'Fechar' }));
  await waitFor(() => expect(backend.db.users[user.phone]!.completedTourIPVA).toBe(true));
});

it('leaves that tour out at the end of a sign-up for something else', async () => {
  await setRemoteValues({ test_ab_tour_guide_ipva: true });
  const user = await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet', { screen: 'Home', params: { cameFromOnboard: true, useCase: 'CNH' } });
  await waitFor(() => expect(requested()).toContain(DEBITS));
  await act(async () => new Promise((done) => setTimeout(done, 2500)));

  expect(backend.db.users[user.phone]!.completedTourIPVA).toBeUndefined();
});
