import { driversLicenseEvents } from './events/driversLicense';
import { generalEvents } from './events/general';
import { amplitudeSuhaiPosPedidosEvents, insuranceEvents } from './events/insurance';
import { licensingAndCheckoutEvents } from './events/licensing';
import { amplitudeEventsRefi, creditasEvents, multiRefiEventNames, simEvents } from './events/loans';
import { amplitudeMonitoringEvents, noticesAndToursEvents } from './events/notices';
import { servicesEvents } from './events/services';
import { amplitudeIpvaEvents, amplitudeRenainfEvents, amplitudeTestDebitsEvents, fipeEvents } from './events/vehicle';

/**
 * The event names that the analysts' reports count. They must stay exactly as they are, with odd spaces and underscores. If
 * two keys have the same name, the two count as one event.
 */
export const amplitudeEvents = {
  ...generalEvents,
  ...driversLicenseEvents,
  ...creditasEvents,
  ...servicesEvents,
  ...fipeEvents,
  ...insuranceEvents,
  ...amplitudeEventsRefi,
  ...noticesAndToursEvents,
  ...amplitudeMonitoringEvents,
  ...amplitudeIpvaEvents,
  ...amplitudeRenainfEvents,
  ...amplitudeSuhaiPosPedidosEvents,
  ...multiRefiEventNames,
  ...simEvents,
  ...amplitudeTestDebitsEvents,
  ...licensingAndCheckoutEvents,
};
