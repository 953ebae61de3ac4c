import { justDone } from '../justDone';
import { type Order, paidDebits } from '../orders/order';
import { lookOnceMore, queryClient } from '../queryClient';
import { type Debit, type DebitsDTO, fromGroupDebitsToFlatDebits } from './debits';

type Mark = { id: Debit['id']; isInProcess: boolean };

const marks = justDone<Mark>(
  'debits',
  ({ isInProcess }) => isInProcess,
  () => lookOnceMore('vehicleDebits'),
);

/** An order from here pays these debits from now on, or no longer does. */
export const markDebits = (ids: Debit['id'][], isInProcess: boolean) => {
  for (const id of ids) marks.note(id, { id, isInProcess: !isInProcess }, { id, isInProcess });
  queryClient.setQueriesData<DebitsDTO>({ queryKey: ['vehicleDebits'] }, (answer) => answer && asMarked(answer));
};

const isSame = (one: Debit['id'], other: Debit['id']) => String(one) === String(other);

/** True if the services have cancelled the order that was to pay it, for example because the bank refused the card. */
const isReleased = (id: Debit['id']) => {
  const orders = queryClient.getQueryData<Order[]>(['orders']) ?? [];
  const own = orders.filter((order) => paidDebits(order).some((one) => isSame(one, id)));
  return own.length > 0 && own.every(({ status }) => status === 'CANCELADO');
};

/** A vehicle's debits, as they are by now. Debits that exclude each other can't be paid while one of them is in process. */
export const asMarked = (answer: DebitsDTO): DebitsDTO => {
  const current = marks.readList(
    answer.debits.map(({ id, inProcess }) => ({ id, isInProcess: Boolean(inProcess) })),
    ({ id }) => id,
  );
  const isMarked = ({ id, inProcess }: Debit) =>
    current.some((mark) => mark.isInProcess && isSame(mark.id, id)) && (inProcess || !isReleased(id));
  const changed = answer.debits.filter((debit) => isMarked(debit) !== Boolean(debit.inProcess));
  if (changed.length === 0) return answer;

  const debits_groups = answer.debits_groups.map((group) => ({
    ...group,
    debits: group.debits.map((debit) => {
      const rivals = answer.debits.filter(({ exclusions = [] }) => exclusions.includes(debit.id));
      const isDecided = rivals.some((rival) => changed.includes(rival));
      return { ...debit, inProcess: isMarked(debit), isPayable: isDecided ? !rivals.some(isMarked) : debit.isPayable };
    }),
  }));
  return { ...answer, debits_groups, debits: fromGroupDebitsToFlatDebits(debits_groups), isBehind: true };
};
