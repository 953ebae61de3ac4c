import type { DebitGroup, DebitsDTO } from '@/api/debits/debits';
import type { VehicleServicesInfo } from '@/api/services/vehicleServices';
import { isRenainf } from '@/store/checkout/debitSelection';

type GroupTotal = DebitsDTO['total_preview']['group_totals'][number];

/** The price of a group in centavos, without the app's own fee. The service has included that fee in the group's price. */
export const calculateCurrentValue = (
  { label, price }: GroupTotal,
  groups: DebitGroup[],
  { licenseService, renainfService }: VehicleServicesInfo,
) => {
  const name = label.toUpperCase();
  const licensingFee = name.includes('LICENCIAMENTO') ? (licenseService?.fee.value ?? 0) : 0;
  const renainfFee =
    name.includes('DÉBITOS') && hasRenainfWithoutLicensing(groups) ? (renainfService?.fee.value ?? 0) : 0;
  return price - licensingFee - renainfFee;
};

/** If there is licensing, its fee also covers the RENAINF fines. */
export const hasRenainfWithoutLicensing = (groups: DebitGroup[]) =>
  groups.every(({ type }) => type !== 'LICENCIAMENTO') &&
  groups.some(({ type, debits }) => type === 'DEBITS' && debits.some(isRenainf));
