import { NativeModules } from 'react-native';

import { IS_FOR_REAL } from './localBackend';
import { sendOutside } from './outsideService';
import { randomUUID } from './randomId';

/** The two services against card fraud, under the names of their native modules. */
type FraudServices = {
  ClearSale: {
    /** Watches the device from now on. Calls back with the id that orders carry, or with an error. */
    active: (callback: (error: string, sessionId?: string) => void) => void;
    stop: () => void;
  };
  CybersourceModule: {
    /** Takes the device's fingerprint for one session of a merchant. */
    configure: (organizationId: string, merchantSession: string) => Promise<unknown>;
  };
};

/** For trying the app out: these tell the local back end what the services would have got. */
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

/** A service that the build lacks has checked no device. Real orders must not claim that it has. */
export const fraudServices: Partial<FraudServices> = {
  ClearSale: ClearSale ?? (IS_FOR_REAL ? undefined : standIns.ClearSale),
  CybersourceModule: CybersourceModule ?? (IS_FOR_REAL ? undefined : standIns.CybersourceModule),
};
