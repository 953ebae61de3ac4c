import { crm, forgetAnalyticsUser, productAnalytics } from '@/platform/analyticsServices';
import { reportError } from '@/platform/crashReporter';
import { getFirstName } from '@/utils/names';

import { tarvioEvents } from '../batch/tarvioEvents';
import { brazeSenders } from '../braze/senders';
import { type FreeName, nameOf } from '../names';
import { getStoredUserId } from '../storedUserId';
import { eventProvidersUserProperties } from './userProperties';

type PropertyName = keyof typeof eventProvidersUserProperties | FreeName;

/** Tells every service of the events map at once who uses the app. */
export const identitySenders = {
  setEventProvidersUserId: async (_time: Date, id: string) => {
    if (!id) return reportError('Não é possível configurar sem um ID válido');
    productAnalytics.setUserId(id);
    tarvioEvents.setUser({ id: await getStoredUserId() });
  },

  setEventProvidersUserPhone: (time: Date, phone: string) => {
    if (!phone) return reportError('Não é possível configurar sem um telefone válido');
    brazeSenders.setUserIdBraze(time, phone);
    brazeSenders.setUserPhoneBraze(time, phone);
    setProperty('CELULAR', phone);
    tarvioEvents.setUser({ phone });
  },

  setEventProvidersUserEmail: (time: Date, email: string) => {
    if (!email) return reportError('Não é possível configurar sem um e-mail válido');
    brazeSenders.setUserEmailBraze(time, email);
    setProperty('EMAIL', email);
  },

  setEventProvidersUserName: (time: Date, name: string) => {
    if (!name) return reportError('Não é possível configurar sem um nome válido');
    brazeSenders.setUserNameBraze(time, getFirstName(name));
    setProperty('NOME', name);
  },

  setEventProvidersProperty: (_time: Date, name: PropertyName, value: unknown) => setProperty(name, value),

  forgetUser: () => {
    tarvioEvents.forgetUser();
    forgetAnalyticsUser();
  },
};

/** A value that isn't known doesn't change anything in the services. */
const setProperty = (key: PropertyName, value: unknown) => {
  if (value === undefined || value === null) return;
  const property = { [nameOf(eventProvidersUserProperties, key)]: value };
  crm.setUserProperties(property);
  productAnalytics.setUserProperties(property);
};
