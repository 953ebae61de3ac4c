import { expectEvent, press } from '@test/actions';
import { backend, createOrder, fetchFromBackend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { Linking } from 'react-native';

import type { Order } from '@/api/orders/order';

const order: Order = {
  id: 7,
  status: 'EM_ANDAMENTO',
  main_service: 'IPVA',
  license_plate: 'ABC1D23',
  payment_method: 'PIX',
  total_price: 41_237,
  payment_code: '00020126PIX',
  billet_code: '34191.79001',
  billet_link: 'https://boleto.exemplo/7.pdf',
  payment_expiration_date: `${new Date().getFullYear() + 1}-03-05T23:59:00`,
};

const openURL = jest.spyOn(Linking, 'openURL');

beforeEach(async () => {
  openURL.mockResolvedValue(undefined);
  await signIn({ plate: 'ABC1D23' });
});

it('gives the Pix code, also where the device copies nothing', async () => {
  await mount('FinishPendingOrder', { order, paymentMethod: 'PIX' });
  jest.mocked(setStringAsync).mockResolvedValueOnce(false);
  await press('Copiar código PIX');
  expect(await screen.findByText('00020126PIX')).toBeOnTheScreen();

  await press(/^PIX copia e cola/);
  expect(screen.getByText('Vence em 05/03 às 23h')).toBeOnTheScreen();
  await fireEvent.press(screen.getAllByRole('button', { name: 'Copiar código PIX' }).at(-1)!);
  expect(await screen.findByText('Copiado!')).toBeOnTheScreen();
  expect(setStringAsync).toHaveBeenLastCalledWith('00020126PIX');
  await expectEvent('amplitude', { event: 'Débitos_Clicou_copiar_codigo_pix' });
});

it.each([
  ['BILLET', 'Baixar Boleto', 'https://boleto.exemplo/7.pdf'],
  ['INSTALLMENT_BILLET', 'Continuar no parceiro', 'https://parceiro.exemplo/7'],
] as const)('leads from %s to its page', async (paymentMethod, button, address) => {
  await mount('FinishPendingOrder', { order, paymentMethod, partnerPage: 'https://parceiro.exemplo/7' });
  await press(button);
  expect(openURL).toHaveBeenCalledWith(address);
});

it.each([
  ['PIX', 'Venceu em 05/03 às 23h'],
  ['INSTALLMENT_BILLET', 'Venceu em 05/03 às 23h'],
  ['BILLET', /Venceu em 05\/03 às 23h\. Se você já pagou, basta esperar/],
] as const)('offers %s no more once its time is over', async (paymentMethod, words) => {
  const payment_method = paymentMethod === 'BILLET' ? ('BOLETO' as const) : undefined;
  const late = { ...order, payment_method, payment_expiration_date: '2026-03-05T23:59:00' };
  await mount('FinishPendingOrder', { order: late, paymentMethod, partnerPage: 'https://parceiro.exemplo/7' });
  expect(await screen.findByText(words)).toBeOnTheScreen();
  expect(screen.getByText('O prazo para pagar este pedido acabou.')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /^(Copiar|Baixar|Continuar)/ })).toBeNull();
});

it.each(['here', 'on the order’s own page'])('asks nobody to pay once it is paid, as seen %s', async (place) => {
  const buyer = { user: Object.values(backend.db.users)[0]!, vehicle: backend.db.vehicles[101] };
  const items = [{ description: 'Estacionar em local proibido', price: 13_016, service_type: 'MULTA' }];
  const placed = createOrder(backend, buyer, { main_service: 'MULTA', payment_method: 'PIX', items });
  // The service that places orders may write an id in another way than the list.
  await mount('FinishPendingOrder', { order: { ...placed, id: String(placed.id) }, paymentMethod: 'PIX' });
  await screen.findByText('Recebemos o seu pedido');
  if (place !== 'here') await press('Acompanhar meu pedido');
  await act(async () => void (await fetchFromBackend(`/_local/orders/${placed.id}/pay`, { method: 'POST' })));
  expect(await screen.findByText('Detalhes do pedido')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText('PIX copia e cola', { includeHiddenElements: true })).toBeNull());
});

it.each([
  [true, false],
  [false, true],
])('leads to the next IPVA instalments unless the person is busy: %s', async (isBusy, isLed) => {
  const nextOrderItems = { NEXT_IPVA_QUOTA: {} } as Order['nextOrderItems'];
  jest.useFakeTimers();
  await mount('FinishPendingOrder', { order: { ...order, nextOrderItems }, paymentMethod: 'PIX' });
  await screen.findByText('Recebemos o seu pedido');
  if (isBusy) await press('Copiar código PIX');
  await act(() => jest.advanceTimersByTimeAsync(3100));
  jest.useRealTimers();
  expect(screen.queryAllByText('Recebemos o seu pedido')).toHaveLength(isLed ? 0 : 1);
});

it.each([
  [
    'BOLETO',
    'LICENCIAMENTO',
    ['Compensação do Boleto', 'Análise do Tarvio', 'Envio ao Detran'],
    /^Quando.*foi feito\.$/s,
  ],
  ['CARTAO', 'IPVA', ['Análise do Tarvio', 'Envio ao Detran'], /comprovante de pagamento/],
] as const)('explains what follows a payment by %s of %s', async (payment_method, main_service, titles, text) => {
  await setRemoteValues({ remote_config: { orderUrl: 'https://conversa.exemplo' } });
  await mount('ExpectedDatesToolTip', { order: { ...order, payment_method, main_service } });
  await screen.findByText('Envio ao Detran');
  expect(
    screen
      .getAllByRole('heading')
      .slice(1)
      .map(({ children }) => children.join('')),
  ).toEqual(titles);
  expect(screen.getByText(text)).toBeOnTheScreen();
  await press('Chama o Tarvio no Whats!');
  await waitFor(() => expect(openURL).toHaveBeenCalledWith(expect.stringContaining('placa')));
});
