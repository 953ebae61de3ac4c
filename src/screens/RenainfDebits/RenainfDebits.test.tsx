import { press } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import type { Order } from '@/api/orders/order';

const REFUND = 'Solicitar estorno da tarifa';

const open = async (plate: string, licOrder?: Order) => {
  await setRemoteValues({ remote_config: { orderUrl: 'https://conversa.exemplo' } });
  await signIn({ plate });
  await mount('RenainfDebits', licOrder && { licOrder });
  await screen.findByRole('button', { name: 'Pagar multas' });
};

const order = (fields: Partial<Order>): Order => ({
  id: 1,
  vehicle_id: 1,
  license_plate: 'RNF3F13',
  main_service: 'MULTA',
  status: 'EM_ANDAMENTO',
  isRenainfWithFee: true,
  ...fields,
});

it('lists the RENAINF fines alone, and opens one', async () => {
  await open('RNF3F13');
  await press('Ver multas');
  expect(await screen.findAllByText('Vencido')).toHaveLength(2);
  expect(screen.getByText('avançar o sinal vermelho')).toBeOnTheScreen();

  await fireEvent.press(screen.getAllByText('Ver detalhe')[1]!);
  expect(await screen.findByText('[RENAINF] AVANÇAR O SINAL VERMELHO')).toBeOnTheScreen();
});

it('calls no fine overdue that isn’t, and tells a failure from an empty list', async () => {
  const [group] = backend.db.debits.RNF3F13!.debits_groups;
  Object.assign(group!.debits[0]!, { isOverdue: false, dueDateStatus: 'Vence em' });
  backend.faults.push({ method: 'GET', path: '/v2/car/license-plate/*', status: 500, times: 1 });
  await open('RNF3F13');
  await press('Ver multas');
  await fireEvent.press(await screen.findByRole('button', { name: 'Tentar de novo' }));
  expect(await screen.findByText('Vence em')).toBeOnTheScreen();
  expect(screen.getAllByText('Vencido')).toHaveLength(1);
});

it('opens the list of fines over a failure to load the vehicle, and leaves it open', async () => {
  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 403, times: 1 });
  await open('RNF3F13');
  await press('Ver multas');
  await fireEvent.press(await screen.findByRole('button', { name: 'Tentar de novo' }));
  expect(await screen.findAllByText('Ver detalhe')).toHaveLength(2);
});

it('asks for the refund of the order in progress, in the help chat', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await open('RNF3F13');
  expect(screen.getByText(/estorno da Tarifa de Licenciamento de R\$\s39,90\./)).toBeOnTheScreen();
  await press(REFUND);
  const text = decodeURIComponent(openURL.mock.calls[0]![0]);
  expect(text).toMatch(/^https:\/\/conversa\.exemplo\?text=Tarvio, quero estornar .* é 7131 e placa é RNF3F13$/);
});

it.each([
  ['is paid', {}, false],
  ['was cancelled', { status: 'CANCELADO' }, true],
  ['was denied', { payment_status: 'DENIED' }, true],
  ['is of another vehicle', { license_plate: 'ABC1D23' }, true],
])('offers the refund unless the fines’ order with the fee %s', async (_, fields, canAskRefund) => {
  backend.db.orders.RNF3F13!.push(order(fields));
  await open('RNF3F13');
  expect(screen.queryByRole('button', { name: REFUND }) !== null).toBe(canAskRefund);
});

it('offers only the payment where no licensing is under way', async () => {
  await open('ABC1D23');
  expect(screen.queryByText(/estorno/)).toBeNull();
  expect(screen.queryByText('Alterar veículo')).toBeNull();
});

describe('with the order of another vehicle', () => {
  const licOrder = order({ main_service: 'LICENCIAMENTO', isRenainfWithFee: false });

  it('leads to the change of vehicle, with the plate filled in', async () => {
    await open('ABC1D23', licOrder);
    expect(screen.getByText(/alterar para o veículo com placa RNF3F13$/)).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Pagar multas' })).toBeDisabled();

    await press('Alterar veículo');
    expect(await screen.findByDisplayValue('RNF3F13')).toBeOnTheScreen();
  });

  it('leaves for Home when the drawer is closed', async () => {
    await open('ABC1D23', licOrder);
    await fireEvent.press(screen.getAllByRole('button', { name: 'Fechar' }).at(-1)!);
    expect(await screen.findByText('Oi Maria, tudo certo?')).toBeOnTheScreen();
    await waitFor(() => expect(screen.queryByText('Multas Renainf')).toBeNull());
  });
});
