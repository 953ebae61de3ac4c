import { FEATURE_TAGS, getAllUserFeatureAndControlTags } from '@/config/featureTags';
import { getConfig } from '@/config/remoteValues';
import { path } from '@/platform/http';
import type { Needs } from '@/platform/needs';

import { foreseeable } from '../foreseeable';
import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import type { DebitsResponse } from './debits';

type LateDebits = { hasDebitsInProcess?: boolean; result?: DebitsResponse };

/** Without these fields, the app can't show the debits. */
const DEBITS: Needs<DebitsResponse> = {
  total_preview: { total: 'number', group_totals: [{ label: 'string', price: 'number' }] },
  debits_groups: [{ type: 'string', debits: [{ amount: 'number', quota: 'number?' }] }],
};

/** True if the service may answer this person's request at once and send the debits later. */
export const areDebitsAsync = (ownTags?: string[]) =>
  getAllUserFeatureAndControlTags(ownTags).featureTags.includes(FEATURE_TAGS.AsyncDebits) &&
  getConfig('is_debits_async_fetch_on') === true;

export const debitsClient = {
  fetchVehicleDebits: foreseeable(async (plate: string, tracing?: TracingOptions) => {
    const address = path`/v2/car/license-plate/${plate}/debits/group?shouldShowInProcessDebits=true`;
    return (await gateway.get<DebitsResponse>(address, { tracing, needs: DEBITS })).data;
  }),

  /** Answers at once. While the service is still preparing the debits, there is no `result`. */
  fetchVehicleDebitsAsync: async (plate: string, tracing?: TracingOptions) => {
    const address = path`/v3/car/license-plate/${plate}/debits/group?shouldShowInProcessDebits=true`;
    return (await gateway.get<LateDebits>(address, { tracing, needs: { 'result?': DEBITS } })).data;
  },
};
