/** The person's driver's licence. Still to be built. */
export const DriverLicenseHomeV2 = () => null;
