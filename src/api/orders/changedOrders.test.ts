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

it('soon takes the id of a programme that was called off for that of the next one', () => {
  person.id = 'maria';
  const order = { id: 2, status: 'EM_ANDAMENTO', main_service: 'IPVA', license_plate: 'ABC1D23' };
  const listed = { ...order, orderSchedulerId: 'p1' };
  noteSchedule(listed, false);
  noteSchedule(order, true);
  expect(asChanged([listed])[0]!.orderSchedulerId).toBeUndefined();
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 11_000);
  expect(asChanged([listed])[0]).toMatchObject({ orderSchedulerId: 'p1', isScheduleNew: undefined });
});
