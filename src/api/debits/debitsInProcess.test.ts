import { backend } from '@test/backend';

import { person } from '@/platform/kept';

import { queryClient } from '../queryClient';
import { fromDebitsResponseToDebitsDTO } from './debits';
import { asMarked, markDebits } from './debitsInProcess';

it('offers a debit again as soon as the services have cancelled its order, unless another one pays it', () => {
  person.id = 'maria';
  const answer = fromDebitsResponseToDebitsDTO(backend.db.debits.MUL4T04!);
  const { id } = answer.debits[0]!;
  const isInProcess = (...statuses: string[]) => {
    const orders = statuses.map((status) => ({ status, order_items: [{ id: String(id) }] }));
    queryClient.setQueryData(['orders'], orders);
    return asMarked(answer).debits[0]!.inProcess;
  };
  markDebits([id], true);
  expect(isInProcess('PENDENTE')).toBe(true);
  expect(isInProcess('PENDENTE', 'CANCELADO')).toBe(true);
  expect(isInProcess('CANCELADO')).toBeFalsy();
});
