/** The status of the current vehicle's licensing. */
export type VehicleLicensingInfos = {
  /** The year of the last paid licensing. The document that can be issued now is for the same year. */
  lastLicensePaid: number;
  isCurrentLicenseExpired: boolean;
  currentLicenseDueDateString: string;
  vehicleSituation: string;
  title: string;
  color: string;
};

/** The owner of a vehicle. */
export type VehicleOwnerCheck = { id?: string | number; group: string; ownerDocument?: string };
