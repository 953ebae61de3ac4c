import { expectEvent, press } from '@test/actions';
import { backend, createOrder } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { sendWaitingEvents } from '@/analytics/analytics';
import { PAUSES_BEFORE_LOOKS } from '@/api/sendOrFind';
import type { ProgramedPaymentParams } from '@/navigation/routes';

jest.spyOn(console, 'error').mockImplementation(() => undefined);

beforeEach(() => void PAUSES_BEFORE_LOOKS.fill(0));

const NEXT_IPVA_QUOTA = {
  nextQuotaNumber: 2,
  lastQuotaNumber: 3,
  nextQuotaValue: 41_237,
  nextQuotaDueDate: '2027-02-12T15:00:00.000Z',
};

/** Opens the flow for an order with a paid first instalment. */
const open = async (
  params: Omit<ProgramedPaymentParams, 'order'> = {},
  programmed?: 'PIX' | 'BOLETO',
  email: string | undefined = 'maria@exemplo.com.br',
) => {
  const user = await signIn({ plate: 'ABC1D23', email });
  const order = createOrder(
    backend,
    { user, vehicle: backend.db.vehicles[101] },
    { main_service: 'IPVA', payment_method: 'CARTAO', items: [], nextOrderItems: { NEXT_IPVA_QUOTA } },
  );
  const stored = backend.db.orders.ABC1D23![0]!;
  if (programmed) {
    stored.orderSchedulerId = 'p1';
    backend.db.orderSchedules.p1 = { paymentMethod: programmed, type: 'NEXT_IPVA_QUOTA' };
  }
  await mount('ProgramedPayment', { order: { ...order, orderSchedulerId: stored.orderSchedulerId }, ...params });
  return stored;
};

const schedules = () => Object.values(backend.db.orderSchedules);
const fail = (method: string, status = 500) =>
  backend.faults.push({ method, path: '/order-scheduler*', status, times: 1 });

it('leads from its presentation to a programmed payment, past a failure that it tells', async () => {
  const order = await open({ stepsVisible: true });
  await press('Próximo');
  await press('Próximo');
  await press('Próximo');
  await press('Programar pagamento');
  await press('Começar');
  expect(await screen.findByText('Programe as próximas parcelas do IPVA 2027')).toBeOnTheScreen();
  expect(screen.getByText('******ria@exemplo.com.br')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Finalizar' })).toBeDisabled();

  fail('POST');
  await press('Boleto bancário, à vista', 'radio');
  await press('Finalizar');
  expect(await screen.findByText(/^Não conseguimos salvar/)).toBeOnTheScreen();
  await sendWaitingEvents();
  expect(JSON.stringify(backend.events)).not.toContain('Status_Criou_agendamento');

  await press('Finalizar');
  expect(await screen.findByText(/te enviará o boleto para pagamento/)).toBeOnTheScreen();
  expect(schedules()).toEqual([{ paymentMethod: 'BOLETO', type: 'NEXT_IPVA_QUOTA' }]);
  await expectEvent('amplitude', { event: 'Pedido Programado_Status_Criou_agendamento_de_pedido' });

  await press('Acompanhar pedido');
  expect(await screen.findByText('Parcela programada')).toBeOnTheScreen();
  expect(order.orderSchedulerId).toBeDefined();
});

it('asks for an e-mail first where none is registered', async () => {
  await open({ updateProgramedPayment: true }, undefined, '');
  await fireEvent.changeText(await screen.findByLabelText('E-mail'), 'ana@exemplo.com.br');
  await press('Salvar');
  expect(await screen.findByText('******ana@exemplo.com.br')).toBeOnTheScreen();
  expect(Object.values(backend.db.users)[0]).toMatchObject({ email: 'ana@exemplo.com.br' });
});

it('invites nobody to try again what may have been done', async () => {
  await open({ updateProgramedPayment: true });
  await press('Pix, à vista', 'radio');
  backend.faults.push({ method: 'POST', path: '/order-scheduler', status: 0, times: 1 });
  await press('Finalizar');
  expect(await screen.findByText(/^Não recebemos a confirmação/)).toBeOnTheScreen();
  expect(screen.queryByText(/Tente de novo/)).toBeNull();
});

it('changes what is programmed, also where it can’t be read', async () => {
  fail('GET');
  await open({ updateProgramedPayment: true }, 'PIX');
  expect(await screen.findByText(/^Não conseguimos ver qual forma/)).toBeOnTheScreen();
  await press('Boleto bancário, à vista', 'radio');
  await press('Finalizar');
  expect(await screen.findByText('Pagamento programado')).toBeOnTheScreen();
  expect(schedules()).toEqual([{ paymentMethod: 'BOLETO', type: 'NEXT_IPVA_QUOTA' }]);
});

it('takes an answer that got lost for a yes where the order says so', async () => {
  const order = await open({ updateProgramedPayment: true });
  const program = (method: 'PIX' | 'BOLETO') => {
    order.orderSchedulerId = 'p1';
    backend.db.orderSchedules.p1 = { paymentMethod: method, type: 'NEXT_IPVA_QUOTA' };
  };
  await press('Pix, à vista', 'radio');
  fail('POST');
  program('BOLETO');
  await press('Finalizar');
  expect(await screen.findByText(/^Não conseguimos salvar/)).toBeOnTheScreen();

  fail('PUT');
  program('PIX');
  await press('Alterar');
  expect(await screen.findByText(/te enviará o código do Pix/)).toBeOnTheScreen();
  await press('Acompanhar pedido');
  await press('Editar programação', 'link');

  await press('Cancelar programação');
  fail('DELETE');
  order.orderSchedulerId = undefined;
  await press('Sim');
  expect(await screen.findByText('Programe as próximas parcelas')).toBeOnTheScreen();
});

it('offers a change only to the other method, and calls all of it off at the second try', async () => {
  const order = await open({ updateProgramedPayment: true }, 'PIX');
  expect(await screen.findByRole('button', { name: 'Alterar' })).toBeDisabled();
  await press('Boleto bancário, à vista', 'radio');
  expect(screen.getByRole('button', { name: 'Alterar' })).toBeEnabled();

  await press('Cancelar programação');
  for (const status of [500, 404]) {
    fail('DELETE', status);
    await press('Sim'); // oxlint-disable-line no-await-in-loop -- one after the other
    expect(await screen.findByText(/^Não conseguimos cancelar/)).toBeOnTheScreen(); // oxlint-disable-line no-await-in-loop
    expect(order.orderSchedulerId).toBe('p1');
  }
  backend.db.lag = 600_000;
  await press('Sim');
  expect(await screen.findByText('Programe as próximas parcelas')).toBeOnTheScreen();
  await waitFor(() => expect(schedules()).toEqual([]));
  await expectEvent('amplitude', { event: 'Pedido Programado_Status_Cancelou_agendamento_de_pedido' });
});
