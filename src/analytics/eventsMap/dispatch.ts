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
  /** Sends an event wherever the events map says. What the map lacks goes nowhere: it is a list of what is allowed. */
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
        // One after the other, so that each destination gets its events in the order they happened.
        await send(entry, named, time); // oxlint-disable-line no-await-in-loop
      } catch (error) {
        reportError(`Erro ao enviar para o ${name}. ERROR`, error);
      }
    }
  },

  /** Takes the remote map whole in the place of the one that stands. */
  updateEventsMapRemoteConfig: () => {
    eventsMap = getRemoteConfigByKey<EventsMap>('events_map', 'json', eventsMapLocalConfig);
  },
};

type Destination = {
  provider: string;
  /** What error reports call it, where that differs. */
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

/** The attribution service books a purchase's revenue, and takes every property as text. */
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
