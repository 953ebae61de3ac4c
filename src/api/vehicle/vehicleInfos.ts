/** How the current vehicle's licensing stands. */
export type VehicleLicensingInfos = {
  /** A year, which is also that of the document that can be issued now. */
  lastLicensePaid: number;
  isCurrentLicenseExpired: boolean;
  currentLicenseDueDateString: string;
  vehicleSituation: string;
  title: string;
  color: string;
};

/** Whose vehicle it is. */
export type VehicleOwnerCheck = { id?: string | number; group: string; ownerDocument?: string };
