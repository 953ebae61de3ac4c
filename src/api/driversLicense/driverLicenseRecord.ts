import { HttpError } from '@/platform/http';

import type { ConsentStatus, PermissionStatus } from '../permissions/permissionsApi';

/** The driver's licence as the licence service answers it. It decides every status, limit and text. */
export type DriverLicenseRecord = {
  id?: string | number;
  registrationNumber?: string | null;
  /** The same under its other name. */
  number?: string;
  cpf?: string;
  name?: string;
  state?: string;
  /** When the traffic department was last asked. */
  searchDate?: string;
  /** It won't be asked again. */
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
  /** What the check of the person's face found. */
  permission?: { id?: number; status?: PermissionStatus; isPermissionError?: boolean; skippedCNHAuth?: boolean };
  /** Whether the person shares these data with the app. */
  consent?: { id?: number; status?: ConsentStatus };
  /** True for the record that stands in until there is a licence. */
  mocked?: boolean;
  /** Set by the app where it changed the record itself: what that opens is still to come from the service. */
  isAwaited?: boolean;
  metadata?: { rawData?: { data_nascimento?: string } };
};

export type DrawerTexts = { title?: string; info?: string };

export type DriverLicensePoints = {
  /** Absent while the traffic department doesn't tell. */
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

/** Why the licence service gives no licence, with the texts to say so. */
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

/** Only a newer version of the app can bring this person's licence. */
export const isAppOutOfDate = (error?: DriversLicenseError) => Boolean(error?.name.includes('OutOfDateAppError'));

/** What the licence service itself said of a failure; nothing where the request failed on its way. */
export const readLicenseError = (error: unknown): DriversLicenseError | undefined => {
  const body = error instanceof HttpError ? (error.response?.data as Partial<DriversLicenseError>) : undefined;
  return body?.name?.includes?.('DriversLicenseError') ? (body as DriversLicenseError) : undefined;
};
