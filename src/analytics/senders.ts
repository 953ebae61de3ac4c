import { attribution } from '@/platform/analyticsServices';

import { amplitudeSenders } from './amplitude/senders';
import { tarvioSenders } from './batch/senders';
import { brazeSenders } from './braze/senders';
import { dispatchSenders } from './eventsMap/dispatch';
import { identitySenders } from './eventsMap/identity';
import { firebaseSenders } from './firebase/senders';
import { uxcamSenders } from './uxcam/senders';

/** Everything the app can tell the analytics services. Each sender gets the time of the call first. */
export const senders = {
  ...dispatchSenders,
  ...identitySenders,
  ...amplitudeSenders,
  ...brazeSenders,
  ...uxcamSenders,
  ...firebaseSenders,
  ...tarvioSenders,
  adjustAddSessionCallbackParameter: (_time: Date, name: string, value = '') => {
    if (name) attribution.addSessionParameter(name, value);
  },
};

export type Senders = typeof senders;
