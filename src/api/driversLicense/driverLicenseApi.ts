import { path } from '@/platform/http';

import { cloudFunctions } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/** The driver's licence as the licence service answers it. */
export type DriverLicenseRecord = {
  registrationNumber?: string | null;
  /** The same under its other name. */
  number?: string;
  cpf?: string;
};

export const driverLicenseApi = {
  /** The service reads it anew from the state's traffic department. */
  fetchDriverLicense: (state: string, tracing?: TracingOptions) =>
    cloudFunctions.post<DriverLicenseRecord & { code?: string }>(path`/cnh/${state}`, {}, { tracing, needs: {} }),

  deleteDriversLicense: (tracing?: TracingOptions) => cloudFunctions.delete('/cnh', { tracing }),
};
