import type { Debit } from '@/api/debits/debits';
import { getDescriptionDetail } from '@/utils/offers';

/** How the analytics name the option that was pressed. */
export const getClickEventTitle = (
  { quota, description, descriptionDetail }: Debit,
  index: number,
  offer: Parameters<typeof getDescriptionDetail>[2],
) => {
  if (quota === undefined) return undefined;
  if (quota > 0) return `${quota}ª Parcela`;
  return `${description} ${getDescriptionDetail(descriptionDetail, index, offer)}`.trim();
};
