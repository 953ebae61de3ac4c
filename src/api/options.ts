import { HttpError } from '@/platform/http';
import { asNeeded, findMissing } from '@/platform/needs';
import { type DropdownItem, type DropdownSection, hasSections, type SearchableOptions } from '@/utils/dropdownItem';

import { services } from './serviceClient';

/** A list of options that a partner accepts. If the list is only a part of the answer, `within` names its field. */
export const fetchOptions = async (address: string, within?: string): Promise<SearchableOptions> => {
  const { data } = await services.get<Record<string, unknown>>(address, { tracing: false });
  const options = (within ? data?.[within] : data) as SearchableOptions;
  if (Array.isArray(options) && !hasSections(options)) return withLabels(options);
  if (!findMissing(options, SECTIONS)) {
    return (options as DropdownSection[])
      .map(({ section, data: all }) => ({ section, data: withLabels(all) }))
      .filter(({ data: left }) => left.length > 0);
  }
  throw new HttpError('Answer without a list of options', { method: 'GET', path: address });
};

const SECTIONS = [{ section: 'string', data: [] }];

/** The options that people can read. A car named 2008 may come with a number for its label. */
export const withLabels = (options: DropdownItem[]) =>
  asNeeded(options, [{ label: 'string?' }]).filter(({ label }) => typeof label === 'string');
