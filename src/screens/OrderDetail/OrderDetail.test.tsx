import { expectEvent, press } from '@test/actions';
import { backend, createOrder, fetchFromBackend, sendPush } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';

import type { Order } from '@/api/orders/order';

const fine = { id: 4, description: 'Estacionar em local proibido', price: 13_016, service_type: 'MULTA' };

type Purchase = Parameters<typeof createOrder>[2];

/** Buys something, and opens it as the list or the checkout would: with the order as it was then. */
const open = async (purchase: Partial<Purchase> = {}) => {
  const user = await signIn({ plate: 'ABC1D23' });
  const order = createOrder(
    backend,
    { user, vehicle: backend.db.vehicles[101] },
    { main_service: 'MULTA', payment_method: 'PIX', items: [fine], ...purchase },
  );
  await mount('OrderDetail', { order });
  await screen.findByText('Detalhes do pedido');
  return order;
};

/** The services move the order on and say so. */
const move = (order: Order, name: string) =>
  act(async () => void (await fetchFromBackend(`/_local/orders/${order.id}/${name}`, { method: 'POST' })));

it('follows the order: nobody is asked to pay what is paid', async () => {
  const order = await open();
  expect(screen.getByText(/^Vence em/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Cancelar pix' })).toBeOnTheScreen();

  await move(order, 'pay');
  await waitFor(() => expect(screen.queryByText('PIX copia e cola')).toBeNull());
  expect(screen.queryByRole('button', { name: 'Cancelar pix' })).toBeNull();

  await move(order, 'conclude');
  expect((await screen.findAllByText('Concluído')).length).toBeGreaterThan(0);
  expect(screen.getByRole('button', { name: 'Ver comprovante' })).toBeOnTheScreen();
});

it('keeps nobody from the PIX code while the list of orders hangs', async () => {
  backend.faults.push({ method: 'GET', path: '/orders', status: 200, delayMs: 60_000, times: 1 });
  await open();
  const cover = 'Buscando dados do seu veículo';
  expect(screen.getByText(cover)).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText(cover)).toBeNull(), { timeout: 5000 });
  expect(screen.queryByText('Tudo certo!')).toBeNull();
  expect(screen.getByText('PIX copia e cola')).toBeOnTheScreen();
});

it('takes back the offer to pay when the time for it is over', async () => {
  await open();
  backend.db.orders.ABC1D23![0]!.payment_expiration_date = new Date(Date.now() - 1000).toISOString();
  await sendPush('order-11987654321-status');
  expect((await screen.findAllByText('Cancelado')).length).toBeGreaterThan(0);
  expect(screen.queryByText('PIX copia e cola')).toBeNull();
});

it('says that a code was copied once it was, on the card and in the drawer alike', async () => {
  const order = await open();
  jest.mocked(setStringAsync).mockResolvedValueOnce(false);
  await press('Copiar código PIX', 'link');
  expect(await screen.findByText(/^Não conseguimos copiar/)).toBeOnTheScreen();
  expect(screen.queryByText('Copiado')).toBeNull();
  expect(screen.getByText(order.payment_code!)).toBeOnTheScreen();

  await press('PIX copia e cola');
  await press('Copiar código PIX');
  expect(await screen.findAllByText('Copiado')).toHaveLength(2);
  expect(setStringAsync).toHaveBeenLastCalledWith(order.payment_code);
});

it('cancels an order that waits for its payment, and leads to the list', async () => {
  await open({ payment_method: 'BOLETO' });
  await press('Cancelar boleto');
  await press('Confirmar');
  expect(await screen.findByRole('tab', { name: /Pedidos/, selected: true })).toBeOnTheScreen();
  await press('Cancelados', 'tab');
  await press('Multa, Cancelado');
  expect(await screen.findByText('Detalhes do pedido')).toBeOnTheScreen();
  expect(screen.queryByText('Código de barras do boleto')).toBeNull();
  await expectEvent('amplitude', { properties: { 'Tipo do pedido': 'BOLETO' } });
});

it('takes a lost answer for a yes where the order is cancelled', async () => {
  const order = await open();
  backend.faults.push({ method: 'POST', path: `/v2/orders/id/${order.id}/cancel`, status: 500, times: 1 });
  backend.db.orders.ABC1D23![0]!.status = 'CANCELADO';
  await press('Cancelar pix');
  await press('Confirmar');
  expect(await screen.findByRole('tab', { name: /Pedidos/, selected: true })).toBeOnTheScreen();
  expect(screen.queryByText('Erro ao cancelar pedido')).toBeNull();
});

it('keeps the order when the cancellation fails, and says so', async () => {
  const { id } = await open();
  backend.faults.push({ method: 'POST', path: `/v2/orders/id/${id}/cancel`, status: 500, times: 1 });
  await press('Cancelar pix');
  await press('Confirmar');
  expect(await screen.findByText('Erro ao cancelar pedido')).toBeOnTheScreen();
  await fireEvent.press(screen.getAllByRole('button', { name: 'Fechar' }).at(-1)!);
  expect(screen.getByRole('button', { name: 'Cancelar pix' })).toBeOnTheScreen();
  expect(backend.db.orders.ABC1D23![0]).toMatchObject({ status: 'PENDENTE' });
});

it('tells an instalment boleto’s total when the partner has named it', async () => {
  const order = await open({ payment_method: 'BOLETO_PARCELADO', payment_installments: 4 });
  expect(screen.getByText('aguardando')).toBeOnTheScreen();
  expect(screen.queryByText(/^4x de/)).toBeNull();
  await move(order, 'pay');
  expect(await screen.findByText('R$ 143,18')).toBeOnTheScreen();
  expect(screen.getByText('4x de R$ 35,80')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Falar com a Boleto Flex' })).toBeOnTheScreen();
});

it('speaks of a state only where that is the order’s vehicle’s', async () => {
  const vehicle = backend.db.vehicles[101]!;
  vehicle.uf = 'SC';
  const order = await open({ main_service: 'LICENCIAMENTO_SEM_ECRLV' });
  expect(await screen.findByText(/não realizaremos a emissão do CRLV\.$/)).toBeOnTheScreen();

  backend.db.orders.ABC1D23![0]!.license_plate = 'LIV1A00';
  await move(order, 'pay');
  await waitFor(() => expect(screen.queryByText(/não realizaremos a emissão/)).toBeNull());
});

it('invites to recommend the app once, however its note fares, and then lets go', async () => {
  await setRemoteValues({ feature_flag_drawers_referral: { drawerOrders: true } });
  const order = await open();
  await move(order, 'conclude');
  await screen.findByRole('button', { name: 'Ver comprovante' });
  backend.faults.push({ method: 'POST', path: '/v2/user', status: 500, times: 1 });
  await press('Voltar');
  expect(await screen.findByText('Compartilhe com amigos')).toBeOnTheScreen();
  await press('Agora não');
  await press('Voltar');
  expect(screen.queryByText('Compartilhe com amigos')).toBeNull();
});
