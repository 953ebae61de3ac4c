import type { CheckoutItem } from '@/api/checkout/checkoutRecords';

/** The kind without `holds` gets all items that no other one holds, also those of a type that the app doesn't know yet. */
type Kind = { holds?: CheckoutItem['debitType'][] };

/** The items of each kind. */
export const itemsByKind = <Own extends Kind>(kinds: Own[], items: CheckoutItem[]) => {
  const rest = kinds.find(({ holds }) => !holds);
  const kindOf = ({ debitType }: CheckoutItem) => kinds.find(({ holds }) => holds?.includes(debitType)) ?? rest;
  return kinds.map((kind) => ({ kind, own: items.filter((item) => kindOf(item) === kind) }));
};
