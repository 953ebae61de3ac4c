import { press } from '@test/actions';
import { backend, createOrder, fetchFromBackend } from '@test/backend';
import { haveLoan } from '@test/loans';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { queryClient, renew } from '@/api/queryClient';

const CONTROL = '/vehicle-assist-service/v1/vehicle-assist-control';
const HOTLINE = 'tel:08005550124';

const open = async (plate: string) => {
  const user = await signIn({ plate });
  await mount('TabOutlet', { screen: 'ServicesScreen' });
  await screen.findByRole('heading', { name: 'Serviços' });
  return user;
};

const fail = (...paths: string[]) =>
  backend.faults.push(...paths.map((path) => ({ method: 'GET', path, status: 503, times: 99 })));

beforeEach(() => setRemoteValues({}));

const settled = () => waitFor(() => expect(queryClient.isFetching()).toBe(0));

it.each([
  ['serve', 'Em dia', ['Chamar assistência']],
  ['remind', 'Próximo do vencimento', ['Chamar assistência', 'Renovar']],
  ['lapse', 'Atrasado', ['Renovar']],
  ['cancel', 'Cancelado', ['Chamar assistência']],
])('after "%s" shows a plan as "%s", with %j', async (step, status, buttons) => {
  await open('GUI9J37');
  await fetchFromBackend(`/_local/assistance/GUI9J37/${step}`, { method: 'POST' });
  await act(() => renew(['vehicleAssist']));
  expect(await screen.findByText(status)).toBeOnTheScreen();
  const shown = ['Chamar assistência', 'Renovar'].filter((name) => screen.queryByRole('button', { name }));
  expect(shown).toEqual(buttons);
});

it('heads nothing where the plan has run out long ago, and offers none', async () => {
  const { lastVehicleId } = await signIn({ plate: 'EMP4D32' });
  backend.db.assistance[lastVehicleId!] = { vehicleId: lastVehicleId, daysLeft: -16 };
  backend.db.loanExamples = {};
  await mount('TabOutlet', { screen: 'ServicesScreen' });
  await settled();
  expect(screen.queryByText('Meus serviços')).toBeNull();
  expect(screen.queryByText('Guincho e Assistência')).toBeNull();
});

it.each([503, 200])(
  'calls help at the next start, too, while every service answers %d with nothing',
  async (status) => {
    const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
    await open('GUI9J37');
    await screen.findByText('Em dia');
    await screen.unmount();

    queryClient.clear();
    for (const path of ['/vehicle-assist-service/*', '/get-vehicle/*', '/refi-service/*', '/orders']) {
      backend.faults.push({ method: 'GET', path, status, body: {}, times: 99 });
    }
    await mount('TabOutlet', { screen: 'ServicesScreen' });
    await settled();
    await press('Chamar assistência');
    expect(openURL).toHaveBeenCalledWith(HOTLINE);
  },
);

it('shows a plan that was just paid as soon as its service knows it, and says until then that it will', async () => {
  const user = await signIn({ plate: 'LIV1A00' });
  const vehicle = backend.db.vehicles[user.lastVehicleId!];
  const purchase = { main_service: 'ASSISTENCIA', payment_method: 'PIX' as const, items: [] };
  const { id } = createOrder(backend, { user, vehicle }, purchase);
  await fetchFromBackend(`/_local/orders/${id}/pay`, { method: 'POST' });
  const plan = backend.db.assistance[vehicle!.id]!;
  delete backend.db.assistance[vehicle!.id];
  await mount('TabOutlet', { screen: 'ServicesScreen' });
  expect(await screen.findByText(/^Seu plano de assistência aparece aqui/)).toBeOnTheScreen();
  backend.db.assistance[vehicle!.id] = plan;
  expect(await screen.findByText('Guincho e Assistência')).toBeOnTheScreen();
});

it.each([503, 404, 200])(
  'takes a failure with %d for no answer: it offers a call, and sells nothing',
  async (status) => {
    const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
    backend.faults.push({ method: 'GET', path: CONTROL, status, body: { error: {} }, times: Infinity });
    await open('LIV1A00');
    await press('Chamar assistência');
    expect(openURL).toHaveBeenCalledWith(HOTLINE);
    expect(screen.queryByRole('link', { name: /Guincho/ })).toBeNull();

    backend.faults = [];
    backend.requests = [];
    const answer = backend.hold(CONTROL);
    const isPressed = press('Tentar de novo');
    await waitFor(() => expect(backend.requests.some(({ path }) => path === CONTROL)).toBe(true));
    expect(screen.getByRole('button', { name: 'Chamar assistência' })).toBeOnTheScreen();
    answer.release();
    await isPressed;
    expect(await screen.findByRole('link', { name: /Suporte para carros e motos/ })).toBeOnTheScreen();
    expect(screen.queryByText('Meus serviços')).toBeNull();
  },
);

it('shows a loan under way though the assistance fails, and the assistance though the loans do', async () => {
  fail(CONTROL);
  await open('EMP4D32');
  expect(await screen.findByLabelText(/^Empréstimo com garantia/)).toBeOnTheScreen();
  await screen.unmount();

  queryClient.clear();
  backend.faults = [];
  fail('/refi-service/*');
  await open('GUI9J37');
  expect(await screen.findByText('Em dia')).toBeOnTheScreen();
  expect(await screen.findByText('Não conseguimos atualizar todos os serviços.')).toBeOnTheScreen();
});

it('shows an insurance and a loan from elsewhere, or that turned up late, to who comes back', async () => {
  const { phone, lastVehicleId } = await open('EMP1A29');
  await screen.findByText('Tarvio Empréstimos');
  await settled();
  haveLoan(phone, { partner: 'CREDITAS' });
  backend.db.insurances[phone] = [{ id: 9001, vehicleId: lastVehicleId, partner: 'SUHAICAR', status: 'NOVO' }];
  await press('Início', 'tab');
  await press('Serviços', 'tab');
  expect(await screen.findByRole('button', { name: /^Seguro Suhai/ })).toBeOnTheScreen();
  expect(await screen.findByRole('button', { name: /^Empréstimo com garantia/ })).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText('Tarvio Empréstimos')).toBeNull());
});
