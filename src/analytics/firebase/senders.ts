import { pushAnalytics } from '@/platform/analyticsServices';

/**
 * The push platform's own analytics. Callers write the event names themselves, and the type check compares them with the
 * catalogue.
 */
export const firebaseSenders = {
  sendEventFirebase: (time: Date, event: FirebaseEventName, parameters: Record<string, unknown> = {}) => {
    pushAnalytics.logEvent(event, parameters, time);
  },

  setUserIdFirebase: (_time: Date, id: string) => {
    if (id) pushAnalytics.setUserId(id);
  },

  sendUserPropertyToFirebase: (_time: Date, name: string, value: unknown) => {
    if (isSet([name, value])) pushAnalytics.setUserProperties({ [name]: String(value) });
  },

  sendUserPropertiesToFirebase: (_time: Date, properties: Record<string, unknown>) =>
    pushAnalytics.setUserProperties(
      Object.fromEntries(
        Object.entries(properties)
          .filter(isSet)
          .map(([name, value]) => [name, String(value)]),
      ),
    ),
};

const isSet = ([name, value]: [string, unknown]) => name !== '' && (value === 0 || Boolean(value));

import type * as catalogue from './events';

type Texts<Table> = Table extends string ? Table : { [Key in keyof Table]: Texts<Table[Key]> }[keyof Table];

/** Every event name of the catalogue. A misspelt one fails the type check. */
type FirebaseEventName = Extract<Texts<typeof catalogue>, `app_${string}`>;
