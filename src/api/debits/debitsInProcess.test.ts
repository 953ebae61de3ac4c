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

it('offers the whole IPVA only if no instalment of it is being paid', () => {
  person.id = 'maria';
  const answer = fromDebitsResponseToDebitsDTO(backend.db.debits.IPV5A16!);
  const whole = answer.debits.find(({ quota }) => quota === 0)!;
  const [first, second] = answer.debits.filter(({ id }) => whole.exclusions!.includes(id));
  const isWholePayable = () => asMarked(answer).debits.find(({ id }) => id === whole.id)!.isPayable;
  markDebits([first!.id, second!.id], true);
  expect(isWholePayable()).toBe(false);

  // The services have heard of both orders, but not yet that the second one was cancelled.
  for (const debit of [first!, second!]) debit.inProcess = true;
  whole.isPayable = false;
  markDebits([second!.id], false);
  expect(isWholePayable()).toBe(false);
  markDebits([first!.id], false);
  expect(isWholePayable()).toBe(true);
});
