import { NativeModules } from 'react-native';

import { IS_FOR_REAL } from './localBackend';
import { sendOutside } from './outsideService';
import { randomUUID } from './randomId';

/** The two services that guard against card fraud, as their native modules are called. */
type FraudServices = {
  ClearSale: {
    /** Watches over the device from now on. Tells the id that orders are known by, or what went wrong. */
    active: (callback: (error: string, sessionId?: string) => void) => void;
    stop: () => void;
  };
  CybersourceModule: {
    /** Takes the device's fingerprint for one session of a merchant. */
    configure: (organizationId: string, merchantSession: string) => Promise<unknown>;
  };
};

/** Where the app is tried out, the local back end is told what they would be. */
const standIns: FraudServices = {
  ClearSale: {
    active: (callback) => {
      const sessionId = randomUUID();
      sendOutside('clearsale', { sessionId, isActive: true });
      callback('', sessionId);
    },
    stop: () => sendOutside('clearsale', { isActive: false }),
  },
  CybersourceModule: {
    configure: async (organizationId, merchantSession) =>
      sendOutside('cybersource', { organizationId, merchantSession }),
  },
};

const { ClearSale, CybersourceModule } = NativeModules as Partial<FraudServices>;

/** One that the build lacks has looked at no device: real orders must not say so. */
export const fraudServices: Partial<FraudServices> = {
  ClearSale: ClearSale ?? (IS_FOR_REAL ? undefined : standIns.ClearSale),
  CybersourceModule: CybersourceModule ?? (IS_FOR_REAL ? undefined : standIns.CybersourceModule),
};
