import { getStoredUserId } from '@/analytics/storedUserId';
import { appConfig } from '@/config/appConfig';
import { HttpError, path } from '@/platform/http';

import { cloudFunctions, createServiceClient } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';
import { changingUser } from '../user/userClient';
import type { DriverLicenseRecord } from './driverLicenseRecord';

/** Missing fields are shown as unknown. A record without a CPF means that the person has no licence in the app. */
const ANY_LICENSE = {
  'cpf?': 'string',
  'points?': { total: 'number?', limit: 'number?', 'fines?': [{ points: 'number?', value: 'number?' }] },
  'category?': { 'icons?': ['string'] },
  'observations?': [{}],
} as const;

const LICENSE = { ...ANY_LICENSE, cpf: 'string' } as const;

/** Some errors come with a status that means success. */
type Answer = DriverLicenseRecord & { code?: unknown; error?: unknown };

const driversLicenseClient = createServiceClient(appConfig.driversLicense.url);

export const driverLicenseApi = {
  /** Asks the state's traffic department for the licence. With a body, the licence is first created or corrected. */
  fetchDriverLicense: async (state: string, body?: object | null, tracing?: TracingOptions) => {
    const address = path`/cnh/${state}`;
    const request = cloudFunctions.post<Answer>(address, body ?? {}, {
      tracing,
      needs: body ? LICENSE : ANY_LICENSE,
      none: body ? undefined : {},
    });
    const answer = await (body ? changingUser(request) : request);
    const { code, error } = answer.data;
    if (code || error) throw new HttpError('A CNH não veio', { method: 'POST', path: address }, answer);
    return answer;
  },

  deleteDriversLicense: (tracing?: TracingOptions) => changingUser(cloudFunctions.delete('/cnh', { tracing })),

  /** Creates the licence from the content of its QR code: the raw bytes as Base64. */
  setupDriverLicenseQRCode: async (binBase64: string, tracing?: TracingOptions) =>
    changingUser(
      driversLicenseClient.post<{ result: DriverLicenseRecord }>(
        '/setup/qrcode',
        { binBase64 },
        { tracing, headers: { 'x-tarvio-user-id': String(await getStoredUserId()) }, needs: { result: LICENSE } },
      ),
    ),
};
