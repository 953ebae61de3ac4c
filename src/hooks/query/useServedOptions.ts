import { useQuery } from '@tanstack/react-query';

import { fetchOptions } from '@/api/options';
import { getFlattenOptions, hasSections, type SearchableOptions } from '@/utils/dropdownItem';

export type ServedList = {
  /** The address of the list; none while nobody has chosen what it hangs on. */
  from?: string;
  /** The answer's field that holds it, where the answer isn't the list itself. */
  within?: string;
};

const NONE: SearchableOptions = [];

/** The options that a service has for a choice. */
export const useServedOptions = ({ from, within }: ServedList) => {
  const { data = NONE, ...query } = useQuery({
    queryKey: ['options', from, within],
    queryFn: () => fetchOptions(from!, within),
    enabled: Boolean(from),
    retryOnMount: true,
  });
  return { ...query, options: data };
};

/** What a service calls an option that was chosen; nothing where it no longer has it. */
export const useServedLabel = (list: ServedList, chosen: unknown) => {
  const { options } = useServedOptions(list);
  return (hasSections(options) ? getFlattenOptions(options) : options).find(({ value }) => value === chosen)?.label;
};
