import { useQuery } from '@tanstack/react-query';

import { setUserProperties, setUserPropertiesBraze } from '@/analytics/analytics';
import { driverLicenseApi } from '@/api/driversLicense/driverLicenseApi';
import { type DriverLicenseRecord, readLicenseError } from '@/api/driversLicense/driverLicenseRecord';
import type { TracingOptions } from '@/api/tracing/tracing';
import { awaitPermission } from '@/push/validateSelfie';
import { driverLicenseKey, withCheckResult } from '@/store/driverLicense/actions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

import { useUser } from '../user/useUser';

/** What the fast store keeps of the licence's screens. */
export const MMKVDriversLicenseKeys = {
  /** What the person answered when the points couldn't be told. */
  scoreAlertCheck: 'driversLicense.scoreAlertCheck',
} as const;

/**
 * The person's driver's licence. Without one, and until it is loaded, the record has no CPF. `refusal` is what the licence
 * service says where it gives none; a request that failed on its way leaves the last licence.
 */
export const useDriverLicense = (tracing: TracingOptions = { useCase: 'DEFAULT' }) => {
  const dispatch = useAppDispatch();
  const { data: user, isLoading } = useUser();
  const kept = useAppSelector(({ driverLicense }) => driverLicense);
  const { cpf, state } = user.user;

  const query = useQuery({
    queryKey: driverLicenseKey(cpf),
    queryFn: async ({ signal }) => {
      try {
        const { data } = await driverLicenseApi.fetchDriverLicense(state!, null, tracing);
        const driverLicense = withCheckResult(data);
        if (driverLicense.permission?.status === 'CREATED') void awaitPermission();
        // A newer answer may have come by another way, or the licence was deleted.
        if (!signal.aborted) dispatch({ type: 'FETCH_DRIVER_LICENSE_SUCCESS', driverLicense });
        tellLicense(driverLicense);
        return driverLicense;
      } catch (error) {
        setUserProperties({ ENCONTROU_CNH: false });
        throw error;
      }
    },
    enabled: Boolean(cpf && state) && !kept.deleted,
    // A failure is asked about again by the person, not by each screen that opens.
    retryOnMount: false,
  });

  const data = query.data ?? (kept as DriverLicenseRecord);
  const isShared = Boolean(data.cpf) && data.permission?.status === 'GRANTED' && data.consent?.status === 'ACCEPTED';
  const isAwaited = isShared && Boolean(data.isAwaited);
  const isComing = query.isLoading || (isAwaited && (query.isFetching || kept.isLoadingDriverLicense));

  return {
    ...query,
    data,
    refusal: readLicenseError(query.error),
    isLoading: isComing || (isLoading && !data.cpf),
    /** Its proven holder shares it, and what it says is there. */
    isOpen: isShared && !isAwaited,
    /** It didn't come. Another try may bring it. */
    isMissing: !isComing && (isAwaited || (query.isError && !data.cpf)),
  };
};

const tellLicense = ({ cpf, permission, consent, expiration }: DriverLicenseRecord) => {
  const DATA_DE_VENCIMENTO_DA_CNH = expiration?.date ?? 'N/A';
  setUserProperties({
    ENCONTROU_CNH: Boolean(cpf),
    PERMISSION: permission?.status ?? 'Sem Biometria',
    CONSENT: consent?.status ?? 'Sem Consentimento',
    DATA_DE_VENCIMENTO_DA_CNH,
  });
  setUserPropertiesBraze('DATA_DE_VENCIMENTO_DA_CNH', DATA_DE_VENCIMENTO_DA_CNH);
};
