import { HttpError } from '@/platform/http';
import { findMissing } from '@/platform/needs';
import { hasSections, type SearchableOptions } from '@/utils/dropdownItem';

import { services } from './serviceClient';

/** A list of options that a partner accepts. If the list is only a part of the answer, `within` names its field. */
export const fetchOptions = async (address: string, within?: string): Promise<SearchableOptions> => {
  const { data } = await services.get<Record<string, unknown>>(address, { tracing: false });
  const options = (within ? data?.[within] : data) as SearchableOptions;
  const isList = Array.isArray(options) && !findMissing(options, hasSections(options) ? SECTIONS : OPTIONS);
  if (isList) return options;
  throw new HttpError('Answer without a list of options', { method: 'GET', path: address });
};

const OPTIONS = [{ label: 'string' }];
const SECTIONS = [{ section: 'string', data: OPTIONS }];
