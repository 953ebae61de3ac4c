import { expectEvent, press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { Order } from '@/api/orders/order';
import { MMKVAccessInterface } from '@/platform/autofill/autofill';

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

const concluded = (id: number, fields: Partial<Order>): Order => ({
  id,
  status: 'CONCLUIDO',
  main_service: 'IPVA',
  license_plate: 'ABC1D23',
  updated_at: daysAgo(1),
  ...fields,
});

const paid = (id: number, days: number) =>
  concluded(id, {
    total_cost: 41_237,
    receipt_url: `http://localhost:4000/order-documents/comprovante/${id}`,
    receipt_date: daysAgo(days),
  });

const openHub = async (...orders: Order[]) => {
  backend.db.orders.ABC1D23 = orders;
  await setRemoteValues({ test_ab_comprovantes_no_app: 'test' });
  await signIn({ plate: 'ABC1D23' });
  await mount('TabOutlet', { screen: 'Orders' });
  await press(/^Ver meus comprovantes/);
};

it('marks what is new until it was opened, and tries a document again that didn’t come', async () => {
  await openHub(paid(1, 0), paid(2, 10));
  const isNew = () => screen.queryByRole('button', { name: 'IPVA, novo, R$ 412,37' });
  await waitFor(() => expect(isNew()).toBeOnTheScreen());
  expect(screen.getByRole('button', { name: 'IPVA, R$ 412,37' })).toBeOnTheScreen();

  backend.faults.push({ method: 'GET', path: '/order-documents/*', status: 500, times: 1 });
  await press('IPVA, novo, R$ 412,37');
  expect(await screen.findByText(/^Não conseguimos carregar o comprovante/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Compartilhar' })).toBeDisabled();
  await expectEvent('braze', {
    event: 'Comprovantes_Status_erro_ao_abrir_comprovante',
    properties: { 'ID do pedido': 1 },
  });

  await press('Tentar de novo');
  expect(await screen.findByRole('button', { name: 'Ampliar documento' })).toBeOnTheScreen();
  await press('Voltar');
  await waitFor(() => expect(isNew()).toBeNull());

  // The older receipt no longer counts for the dots either.
  await fireEvent.press(screen.getAllByRole('button', { name: 'IPVA, R$ 412,37' }).at(-1)!);
  expect(MMKVAccessInterface.get('OLD_ORDERS_IDS')).toMatchObject({ oldOrdersReceiptsAndRefundsIds: [1, 2] });
});

it('tells refunds from payments, and a failure from having none', async () => {
  const refunds = [
    { id: 'r1', refundType: 'TOTAL' as const, totalValue: 500, date: daysAgo(9) },
    { id: 'r2', totalValue: 600 },
  ];
  backend.faults.push({ method: 'GET', path: '/orders', status: 500, times: Infinity });
  await openHub(concluded(1, { refunds }));
  expect(await screen.findByText(/^Não conseguimos carregar os seus comprovantes/)).toBeOnTheScreen();
  backend.faults = [];
  await press('Tentar de novo');
  expect(await screen.findByText('Você não possui comprovantes')).toBeOnTheScreen();
  await press('Estornos', 'tab');
  expect(await screen.findByRole('button', { name: 'Estorno total, novo, R$ 5,00' })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Estorno parcial, R$ 6,00' })).toBeOnTheScreen();
  expect(screen.getByText('Sem data')).toBeOnTheScreen();
});
