import type { DriverLicenseRecord } from '@/api/driversLicense/driverLicenseRecord';

import { licenseOf } from '../backend/seed/licenses';
import { backend } from './backend';
import { signIn } from './mount';

export { licenseRefusals } from '../backend/seed/licenses';

/** The person has proven that the licence is theirs, and shares its data. */
export const OPEN_LICENSE: DriverLicenseRecord = {
  permission: { id: 0, status: 'GRANTED' },
  consent: { id: 3, status: 'ACCEPTED' },
};

/** Signs in a person who has the licence with that CPF in the app. */
export const signInWithLicense = (cpf = '12345678909', changes = OPEN_LICENSE) => {
  backend.db.driversLicenses.maria = { ...licenseOf(cpf, 'SP', '01234567890'), ...changes };
  return signIn({ id: 'maria', cpf, state: 'SP' });
};
