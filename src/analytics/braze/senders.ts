import { crm } from '@/platform/analyticsServices';

import { multiRefiEventNames } from '../amplitude/events/loans';
import { nameOf, type FreeName, type Properties, withNames } from '../names';
import { brazeEvents } from './events';
import { brazeEventsProperties, brazeUserProperties } from './properties';

/** Some steps of the loan funnel have the same names in the CRM as in the product analytics. */
const events = { ...brazeEvents, ...multiRefiEventNames };

export const brazeSenders = {
  sendEventBraze: (
    time: Date,
    event: keyof typeof events,
    properties?: Properties<keyof typeof brazeEventsProperties>,
  ) => crm.logEvent(events[event], withNames(brazeEventsProperties, properties), time),

  /** The CRM knows people by their phone number. */
  setUserIdBraze: (_time: Date, phone: string) => {
    if (phone) crm.setUserId(phone);
  },

  setUserEmailBraze: (_time: Date, email: string) => {
    if (email) crm.setProfile({ email });
  },

  setUserNameBraze: (_time: Date, firstName: string) => {
    if (firstName) crm.setProfile({ firstName });
  },

  setUserPhoneBraze: (_time: Date, phone: string) => {
    if (phone) crm.setProfile({ phoneNumber: `+55${phone}` });
  },

  setPushSubscriptionBraze: (_time: Date, isSubscribed: boolean) => crm.setPushSubscription(isSubscribed),

  setUserPropertiesBraze: (_time: Date, name: keyof typeof brazeUserProperties | FreeName, value: unknown) =>
    setAttribute(nameOf(brazeUserProperties, name), value),
};

const setAttribute = (name: string, value: unknown) => {
  const attribute = value instanceof Date ? Math.floor(value.getTime() / 1000) : value;
  if (['string', 'boolean', 'number'].includes(typeof attribute) || Array.isArray(attribute)) {
    crm.setUserProperties({ [name]: attribute });
  }
};
