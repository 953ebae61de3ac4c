import { getRemoteConfigByKey } from '@/config/remoteValues';
import { attribution, crm, productAnalytics } from '@/platform/analyticsServices';
import { reportError } from '@/platform/crashReporter';

import { tarvioEvents } from '../batch/tarvioEvents';
import { type Properties, withNames } from '../names';
import { getStoredUserId } from '../storedUserId';
import { adjustEventsMap, type EventsMapEntry, eventsMapLocalConfig } from './eventsMap';
import { eventProvidersUserProperties } from './userProperties';

type EventsMap = Record<string, EventsMapEntry | undefined>;

let eventsMap: EventsMap = eventsMapLocalConfig;

export const dispatchSenders = {
  /**
   * Sends an event to all places that the events map names for it. The map lists what is allowed: an event that it lacks
   * isn't sent.
   */
  logEvent: async (
    time: Date,
    key: keyof typeof eventsMapLocalConfig,
    properties?: Properties<keyof typeof eventProvidersUserProperties>,
  ) => {
    const entry = eventsMap[key];
    if (!entry) return reportError(`Tentativa de envio de evento não autorizada pelo mapeamento. KEY: ${key}`);
    const named = withNames(eventProvidersUserProperties, properties);
    for (const { provider, name = provider, send } of DESTINATIONS) {
      if (!entry.providers.includes(provider)) continue;
      try {
        // One after the other, so that each service gets its events in the order in which they happened.
        await send(entry, named, time); // oxlint-disable-line no-await-in-loop
      } catch (error) {
        reportError(`Erro ao enviar para o ${name}. ERROR`, error);
      }
    }
  },

  /** Replaces the whole events map with the remote one. */
  updateEventsMapRemoteConfig: () => {
    eventsMap = getRemoteConfigByKey<EventsMap>('events_map', 'json', eventsMapLocalConfig);
  },
};

type Destination = {
  provider: string;
  /** The name in error reports, if it is a different one. */
  name?: string;
  send: (entry: EventsMapEntry, properties: Record<string, unknown>, time: Date) => unknown;
};

const DESTINATIONS: Destination[] = [
  { provider: 'braze', send: ({ label }, properties, time) => crm.logEvent(label, properties, time) },
  { provider: 'amplitude', send: ({ label }, properties, time) => productAnalytics.logEvent(label, properties, time) },
  {
    provider: 'tarvio',
    name: 'tarvioEvents',
    send: ({ label, providers }, properties, time) => tarvioEvents.logEvent(label, { providers, ...properties }, time),
  },
  { provider: 'adjust', send: ({ adjustKey }, properties, time) => adjustTrackEvent(adjustKey, properties, time) },
];

/** The attribution service records the revenue of a purchase, and takes every property as text. */
const adjustTrackEvent = async (token: string | undefined, properties: Record<string, unknown>, time: Date) => {
  if (!token) return;
  const isPurchase = token === adjustEventsMap.PURCHASE.adjustKey;
  const parameters = { userId: await getStoredUserId(), ...properties };
  attribution.trackEvent(
    {
      token,
      ...(isPurchase && { revenue: Number(properties.revenue) / 100, currency: 'BRL' }),
      parameters: Object.fromEntries(Object.entries(parameters).map(([name, value]) => [name, String(value)])),
    },
    time,
  );
};
