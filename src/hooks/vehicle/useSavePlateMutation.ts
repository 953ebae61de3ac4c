import { setUserProperties } from '@/analytics/analytics';
import { type SavePlate, savePlateApi } from '@/api/plate/savePlateApi';
import { HttpError, httpStatus } from '@/platform/http';

import { useCustomMutation } from '../query/useCustomMutation';

/** The meaning of the statuses when a plate is saved or looked up. */
export const saveLicensePlateStatusResponses = {
  NOT_FOUND: 404,
  FORBIDDEN: 403,
  OK: 200,
  MERCOSUL_PLATE: 410,
  REQUEST_UF: 412,
  ERROR: 500,
  CREATE_OR_UPDATE_VEHICLE_FROM_EXTERNAL_SOURCES_ERROR: 303,
} as const;

export const useSavePlateMutation = () => {
  const mutation = useCustomMutation('SaveLicensePlate', (plate: SavePlate) => savePlateApi.saveLicensePlate(plate), {
    onSuccess: () => setUserProperties({ CADASTROU_VEICULO: true }),
  });
  return { ...mutation, errorStatus: httpStatus(mutation.error), plate: failedPlate(mutation.error) };
};

const failedPlate = (error: unknown) =>
  error instanceof HttpError ? (error.request.body as { plate?: string } | undefined)?.plate : undefined;
