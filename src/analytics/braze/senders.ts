import { crm } from '@/platform/analyticsServices';

import { multiRefiEventNames } from '../amplitude/events/loans';
import { nameOf, type FreeName, type Properties, withNames } from '../names';
import { brazeEvents } from './events';
import { brazeEventsProperties, brazeUserProperties } from './properties';

/** Some steps of the loan funnel go to the CRM by the names they have in the product analytics. */
const events = { ...brazeEvents, ...multiRefiEventNames };

export const brazeSenders = {
  sendEventBraze: (
    time: Date,
    event: keyof typeof events,
    properties?: Properties<keyof typeof brazeEventsProperties>,
  ) => crm.logEvent(events[event], withNames(brazeEventsProperties, properties), time),

  /** People are known to the CRM by their phone number. */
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

  /** Tells the CRM when the vehicle's IPVA is due. A state without a calendar empties an earlier date. */
  checkIpvaDate: (_time: Date, vehicle?: IpvaVehicle) => {
    if (vehicle?.licensePlate) setAttribute(brazeUserProperties.VENCIMENTO_IPVA_COTA_UNICA_2023, ipvaDueDate(vehicle));
  },
};

const setAttribute = (name: string, value: unknown) => {
  const attribute = value instanceof Date ? Math.floor(value.getTime() / 1000) : value;
  if (['string', 'boolean', 'number'].includes(typeof attribute) || Array.isArray(attribute)) {
    crm.setUserProperties({ [name]: attribute });
  }
};

type IpvaVehicle = { licensePlate?: string | null; uf?: string | null };

const SOUTH = ['25/01', '19/01', '19/01', '20/01', '20/01', '23/01', '23/01', '24/01', '24/01', '25/01'];

/** The day the single quota of 2023 was due in each state, by the last digit of the plate from 0 to 9. */
const DUE_DAYS: Record<string, string[]> = {
  SP: ['24/01', '11/01', '12/01', '13/01', '16/01', '17/01', '18/01', '19/01', '20/01', '23/01'],
  RJ: ['23/01', '24/01', '25/01', '26/01', '27/01', '30/01', '31/01', '01/02', '02/02', '03/02'],
  PR: SOUTH,
  SC: SOUTH,
  RS: ['28/04', '24/04', '24/04', '25/04', '25/04', '26/04', '26/04', '27/04', '27/04', '28/04'],
  DF: ['17/02', '13/02', '13/02', '14/02', '14/02', '15/02', '15/02', '16/02', '16/02', '17/02'],
};

const ipvaDueDate = ({ licensePlate, uf }: IpvaVehicle) => {
  const day = DUE_DAYS[uf ?? '']?.[Number(licensePlate?.at(-1))];
  return day ? `${day}/2023` : '';
};
