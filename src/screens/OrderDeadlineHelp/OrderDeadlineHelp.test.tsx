import { expectEvent } from '@test/actions';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { screen } from '@testing-library/react-native';

import type { Order } from '@/api/orders/order';

const order = (main_service: string, fields: Partial<Order> = {}): Order => ({
  id: 7,
  status: 'EM_ANDAMENTO',
  license_plate: 'ABC1D23',
  main_service,
  ...fields,
});
const fines = [{ description: 'Multa', price: 1, service_type: 'MULTA' }];

it.each<[object, { mainService: string; hasDebits: string }, string]>([
  [{ order: order('LICENCIAMENTO') }, { mainService: 'LICENCIAMENTO', hasDebits: 'false' }, 'Emissão'],
  [
    { order: order('DÉBITOS', { order_items: fines, isRenainfWithFee: true }) },
    { mainService: 'DÉBITOS', hasDebits: 'true' },
    'Renainf',
  ],
  [{ mainService: 'LICENCIAMENTO', hasDebits: false }, { mainService: 'LICENCIAMENTO', hasDebits: 'false' }, 'Padrão'],
])('asks for the deadlines of %j, whatever becomes of the vehicle', async (params, query, TIPO) => {
  backend.faults.push({ method: 'GET', path: '/get-vehicle/*', status: 500, times: 9 });
  await signIn({ plate: 'ABC1D23' });
  await mount('OrderDeadlineHelp', params);
  expect(await screen.findByText('1. Análise do Tarvio')).toBeOnTheScreen();
  expect(backend.requests.find(({ path }) => path === '/v2/order/deadline-infos')).toMatchObject({ query });
  await expectEvent('amplitude', { event: 'Visualizou tela entenda os prazos', properties: { Tipo: TIPO } });
});

it('explains the fines where the service has nothing to say, until it has', async () => {
  backend.faults.push({ method: 'GET', path: '/v2/order/deadline-infos', status: 200, body: {}, times: 1 });
  await signIn({ plate: 'ABC1D23' });
  await mount('OrderDeadlineHelp', { order: order('MULTA') });
  expect(await screen.findByText('2. Acompanhamento da baixa das multas')).toBeOnTheScreen();
  await screen.unmount();
  await mount('OrderDeadlineHelp', { order: order('MULTA') });
  expect(await screen.findByText('2. Baixa no Detran')).toBeOnTheScreen();
});
