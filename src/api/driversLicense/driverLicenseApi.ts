import { getStoredUserId } from '@/analytics/storedUserId';
import { appConfig } from '@/config/appConfig';
import { HttpError, path } from '@/platform/http';

import { cloudFunctions, createServiceClient } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { changingUser } from '../user/userClient';
import type { DriverLicenseRecord } from './driverLicenseRecord';

/** Whatever is missing shows as unknown. One that names nobody is none: the person has no licence in the app. */
const ANY_LICENSE = {
  'cpf?': 'string',
  'points?': { 'fines?': [{}] },
  'category?': { 'icons?': ['string'] },
  'observations?': [{}],
} as const;

const LICENSE = { ...ANY_LICENSE, cpf: 'string' } as const;

const driversLicenseClient = createServiceClient(appConfig.driversLicense.url);

export const driverLicenseApi = {
  /** Has the state's traffic department asked for the licence. With a body it is set up or corrected first. */
  fetchDriverLicense: async (state: string, body?: object | null, tracing?: TracingOptions) => {
    const address = path`/cnh/${state}`;
    const request = cloudFunctions.post<DriverLicenseRecord & { code?: unknown }>(address, body ?? {}, {
      tracing,
      needs: body ? LICENSE : ANY_LICENSE,
    });
    const answer = await (body ? changingUser(request) : request);
    // Some failures say that all went well.
    if (answer.data.code) throw new HttpError('A CNH não veio', { method: 'POST', path: address }, answer);
    return answer;
  },

  deleteDriversLicense: (tracing?: TracingOptions) => changingUser(cloudFunctions.delete('/cnh', { tracing })),

  /** Sets the licence up with what its QR code holds: the raw bytes as Base64. */
  setupDriverLicenseQRCode: async (binBase64: string, tracing?: TracingOptions) =>
    changingUser(
      driversLicenseClient.post<{ result: DriverLicenseRecord }>(
        '/setup/qrcode',
        { binBase64 },
        { tracing, headers: { 'x-tarvio-user-id': String(await getStoredUserId()) }, needs: { result: LICENSE } },
      ),
    ),
};
