import type { DebitGroup, DebitsDTO } from '@/api/debits/debits';
import type { VehicleServicesInfo } from '@/api/services/vehicleServices';
import { isRenainf } from '@/store/checkout/debitSelection';

type GroupTotal = DebitsDTO['total_preview']['group_totals'][number];

/** What a group costs without the app's own fee, which the service has put into its price. In centavos. */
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

/** The licensing's fee stands for that of the RENAINF fines, too. */
export const hasRenainfWithoutLicensing = (groups: DebitGroup[]) =>
  groups.every(({ type }) => type !== 'LICENCIAMENTO') &&
  groups.some(({ type, debits }) => type === 'DEBITS' && debits.some(isRenainf));
