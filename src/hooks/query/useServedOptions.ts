import { useQuery } from '@tanstack/react-query';

import { fetchOptions } from '@/api/options';
import { getFlattenOptions, hasSections, type SearchableOptions } from '@/utils/dropdownItem';

export type ServedList = {
  /** The address of the list. It is missing until the person has made the choice on which the list depends. */
  from?: string;
  /** The answer's field with the list, if the answer isn't the list itself. */
  within?: string;
};

const NONE: SearchableOptions = [];

/** The options that a service has for a field. */
export const useServedOptions = ({ from, within }: ServedList) => {
  const { data = NONE, ...query } = useQuery({
    queryKey: ['options', from, within],
    queryFn: () => fetchOptions(from!, within),
    enabled: Boolean(from),
    retryOnMount: true,
  });
  return { ...query, options: data };
};

/** The label of a chosen option. Undefined if the service no longer has that option. */
export const useServedLabel = (list: ServedList, chosen: unknown) => {
  const { options } = useServedOptions(list);
  return (hasSections(options) ? getFlattenOptions(options) : options).find(({ value }) => value === chosen)?.label;
};
