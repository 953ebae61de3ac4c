import { MMKVAccessInterface, removeMMKVAutoFill } from '@/platform/autofill/autofill';
import { BvBankMMKVKAutofillKeys, MMKVAutoFillKeys } from '@/platform/autofill/keys';

const { quotationVehicle: ofBv, proposalVehicleInformation } = BvBankMMKVKAutofillKeys;

const ABOUT_VEHICLE = [
  ofBv.brand,
  ofBv.model,
  ofBv.type,
  ofBv.version,
  ofBv.borrowerVehicleOwner,
  proposalVehicleInformation.fuelType,
  MMKVAutoFillKeys.vehicleBrandDropdown,
  MMKVAutoFillKeys.vehicleModelDropdown,
  MMKVAutoFillKeys.vehicleModelVersionDropdown,
  MMKVAutoFillKeys.vehicleFuelTypeDropdown,
  MMKVAutoFillKeys.vehicleAccessoriesPackagesDropdown,
  MMKVAutoFillKeys.multiRefiVehicleFipeCode,
  MMKVAutoFillKeys.multiRefiVehicleVersion,
  MMKVAutoFillKeys.ownerRelationshipDropdown,
];

/** Forgets the stored data of one vehicle when a loan's form is for another vehicle. */
export const rememberFor = (vehicleId?: number) => {
  const former = MMKVAccessInterface.get(ofBv.vehicleId);
  if (!vehicleId || former === vehicleId) return;
  if (former) ABOUT_VEHICLE.forEach(removeMMKVAutoFill);
  MMKVAccessInterface.set(ofBv.vehicleId, vehicleId);
};
