import { sendOutside } from './outsideService';
import { randomUUID } from './randomId';

/** The two services that guard against card fraud, each behind what the app asks of it. They are told what happens here. */

export const ClearSale = {
  /** Watches over the device from now on. Tells the id that orders are known by, or what went wrong. */
  active: (callback: (error: string, sessionId?: string) => void) => {
    const sessionId = randomUUID();
    sendOutside('clearsale', { sessionId, isActive: true });
    callback('', sessionId);
  },
  stop: () => sendOutside('clearsale', { isActive: false }),
};

export const CybersourceModule = {
  /** Takes the device's fingerprint for one session of a merchant. */
  configure: async (organizationId: string, merchantSession: string) =>
    sendOutside('cybersource', { organizationId, merchantSession }),
};
