import { type AnalyticsRecord, toAmplitudeEvent } from './amplitude';
import { asyncStore } from './asyncStore';
import { deviceKeys } from './deviceKeys';
import { sendOutside } from './outsideService';
import { randomUUID } from './randomId';

type Values = Record<string, unknown>;

/**
 * The outside services that events go to, each behind what the app asks of it. These implementations hand every record
 * on as it comes; product analytics get theirs in their maker's own form where the build names a key.
 */

const analyses = eventService('amplitude', process.env.EXPO_PUBLIC_AMPLITUDE_KEY ? toAmplitudeEvent : undefined);

export const productAnalytics = {
  ...analyses,
  logEvent: async (event: string, properties: Values, time: Date) => {
    await productAnalytics.getDeviceId();
    analyses.logEvent(event, properties, time);
  },
  /** Sends now what the service may have kept back. Nothing is kept back here. */
  upload: () => undefined,
  /** The id that this installation gave itself, unless it has been told another since the app was opened. */
  getDeviceId: async () => (analyses.identity.deviceId ??= await keptId(deviceKeys.analyticsDevice)),
  setDeviceId: (id: string) => {
    analyses.identity.deviceId = id;
  },
};

export const crm = {
  ...eventService('braze'),
  setProfile: (profile: { email?: string; firstName?: string; phoneNumber?: string }) =>
    sendOutside('braze', { profile, userId: crm.identity.userId }),
  /** Whether the person wants to hear news. */
  setPushSubscription: (isSubscribed: boolean) => sendOutside('braze', { isSubscribed, userId: crm.identity.userId }),
};

export const sessionRecording = {
  ...eventService('uxcam'),
  /** Screens are named by the app itself (`tagScreen`), and drawn as schemes of what they hold. */
  start: (appKey: string) => sendOutside('uxcam', { appKey, isSchematic: true }),
  tagScreen: (screen: string, time: Date) => sendOutside('uxcam', { screen, time }),
};

export const pushAnalytics = eventService('firebase');

export const attribution = {
  start: (appToken: string) => sendOutside('adjust', { appToken, environment: 'production' }),
  setPushToken: (pushToken: string) => sendOutside('adjust', { pushToken }),
  /** The id that the service itself knows this installation by. */
  getDeviceId: () => keptId(deviceKeys.attributionDevice),
  trackEvent: (event: { token: string; revenue?: number; currency?: string; parameters: Values }, time: Date) =>
    sendOutside('adjust', { ...event, time }),
  addSessionParameter: (name: string, value: string) => sendOutside('adjust', { sessionParameters: { [name]: value } }),
};

/** The person has left: what happens from now on is nobody's until somebody signs in. */
export const forgetAnalyticsUser = () => {
  for (const { identity } of [productAnalytics, crm, sessionRecording, pushAnalytics]) delete identity.userId;
};

/** An id that this installation made for itself once. */
async function keptId(key: string) {
  const kept = await asyncStore.get(key);
  if (kept) return kept;
  const id = randomUUID();
  await asyncStore.set(key, id);
  return id;
}

/** A service that is told once whose events it gets. */
function eventService(destination: string, inItsForm = (record: AnalyticsRecord): object => record) {
  const identity: { userId?: string; deviceId?: string } = {};
  const send = (record: AnalyticsRecord) => sendOutside(destination, inItsForm({ ...record, ...identity }));
  return {
    identity,
    logEvent: (event: string, properties: Values, time: Date) => send({ event, properties, time }),
    setUserId: (id: string) => {
      identity.userId = id;
    },
    setUserProperties: (userProperties: Values) => send({ userProperties }),
  };
}
