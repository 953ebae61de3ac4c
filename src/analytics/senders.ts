import { attribution } from '@/platform/analyticsServices';

import { amplitudeSenders } from './amplitude/senders';
import { tarvioSenders } from './batch/senders';
import { brazeSenders } from './braze/senders';
import { dispatchSenders } from './eventsMap/dispatch';
import { identitySenders } from './eventsMap/identity';
import { firebaseSenders } from './firebase/senders';
import { uxcamSenders } from './uxcam/senders';

/** Everything that the app can tell the analytics services. The first argument of each sender is the time of the call. */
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
