import { person } from '@/platform/kept';

import { asChanged, noteSchedule } from './changedOrders';

it('knows a programme that was called off from the one that came after it', () => {
  person.id = 'maria';
  const order = { id: 1, status: 'EM_ANDAMENTO', main_service: 'IPVA', license_plate: 'ABC1D23' };
  const shown = (orderSchedulerId?: string) => asChanged([{ ...order, orderSchedulerId }])[0];
  noteSchedule({ ...order, orderSchedulerId: 'p1' }, false);
  expect(shown('p1')!.orderSchedulerId).toBeUndefined();
  noteSchedule(order, true);
  for (const former of [undefined, 'p1']) {
    expect(shown(former)).toMatchObject({ isScheduleNew: true, orderSchedulerId: undefined });
  }
  expect(shown('p2')).toMatchObject({ orderSchedulerId: 'p2', isScheduleNew: undefined });
});
