import { HttpError } from '@/platform/http';

import type { ConsentStatus, PermissionStatus } from '../permissions/permissionsApi';

/** The driver's licence as the licence service sends it. All statuses, limits and texts come from that service. */
export type DriverLicenseRecord = {
  id?: string | number;
  registrationNumber?: string | null;
  /** The same number under another name. */
  number?: string;
  cpf?: string;
  name?: string;
  state?: string;
  /** When the traffic department was last asked. */
  searchDate?: string;
  /** True if the department won't be asked again. */
  stopUpdating?: boolean;
  activeUpdate?: { enabled?: boolean; awaitForRetry?: boolean; nextRetryInDays?: number };
  status?: string;
  situation?: string;
  score?: number;
  verySeriousInfractions?: number;
  breakdown?: { status?: string; fines?: unknown[] } | null;
  points?: DriverLicensePoints;
  expiration?: { date?: string; status?: string; drawer?: DrawerTexts };
  category?: { label?: string; icons?: string[]; description?: string };
  observations?: { label?: string; description?: string }[];
  issuingAgency?: string;
  firstLicenseDate?: string;
  /** The result of the person's face check. */
  permission?: { id?: number; status?: PermissionStatus; isPermissionError?: boolean; skippedCNHAuth?: boolean };
  /** Whether the person shares these data with the app. */
  consent?: { id?: number; status?: ConsentStatus };
  /** True for the record that replaces a missing licence. */
  mocked?: boolean;
  /**
   * Set by the app after it has changed the record itself. The service still has to send the data that this change opens.
   */
  isAwaited?: boolean;
  metadata?: { rawData?: { data_nascimento?: string } };
};

export type DrawerTexts = { title?: string; info?: string };

export type DriverLicensePoints = {
  /** Missing if the traffic department doesn't send it. */
  total?: number | null;
  limit?: number;
  status?: string;
  fines?: DriverLicenseFine[];
};

export type DriverLicenseFine = {
  severity?: string;
  gravidade?: string;
  points?: number;
  description?: string;
  date?: string;
  time?: string;
  city?: string;
  address?: string;
  auto_infracao?: string;
  organ?: string;
  status?: string;
  licensePlate?: string;
  /** In reais. */
  value?: number;
  dueDate?: string;
};

/** The licence service's reason for not sending a licence, with texts for the person. */
export type DriversLicenseError = {
  name: string;
  data?: {
    retryable?: boolean;
    state?: string;
    cpf?: string;
    modal?: LicenseErrorTexts;
  };
};

export type LicenseErrorTexts = {
  icon?: string;
  title?: string;
  subTitle?: string;
  subTitleDrawer?: string;
  buttonText?: string;
  secondButtonText?: string;
};

/** True if the person needs a newer version of the app to see their licence. */
export const isAppOutOfDate = (error?: DriversLicenseError) => Boolean(error?.name.includes('OutOfDateAppError'));

/** The licence service's own error. Returns nothing if the request got lost on its way. */
export const readLicenseError = (error: unknown): DriversLicenseError | undefined => {
  const body = error instanceof HttpError ? (error.response?.data as Partial<DriversLicenseError>) : undefined;
  return body?.name?.includes?.('DriversLicenseError') ? (body as DriversLicenseError) : undefined;
};
