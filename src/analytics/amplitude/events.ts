import { driversLicenseEvents } from './events/driversLicense';
import { generalEvents } from './events/general';
import { amplitudeSuhaiPosPedidosEvents, insuranceEvents } from './events/insurance';
import { licensingAndCheckoutEvents } from './events/licensing';
import { amplitudeEventsRefi, creditasEvents, multiRefiEventNames, simEvents } from './events/loans';
import { amplitudeMonitoringEvents, noticesAndToursEvents } from './events/notices';
import { servicesEvents } from './events/services';
import { amplitudeIpvaEvents, amplitudeRenainfEvents, amplitudeTestDebitsEvents, fipeEvents } from './events/vehicle';

/**
 * The names that the analysts' reports count, as they stand: odd blanks and underscores are part of them, and where two
 * keys share a name the two count as one event.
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
