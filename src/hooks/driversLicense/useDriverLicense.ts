import { useQuery } from '@tanstack/react-query';

import { setUserProperties, setUserPropertiesBraze } from '@/analytics/analytics';
import { driverLicenseApi } from '@/api/driversLicense/driverLicenseApi';
import { type DriverLicenseRecord, readLicenseError } from '@/api/driversLicense/driverLicenseRecord';
import type { TracingOptions } from '@/api/tracing/tracing';
import { awaitPermission } from '@/push/validateSelfie';
import { driverLicenseKey, withCheckResult } from '@/store/driverLicense/actions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

import { useUser } from '../user/useUser';

/** The keys under which the fast store keeps data of the licence's screens. */
export const MMKVDriversLicenseKeys = {
  /** The person's answer when their points couldn't be loaded. */
  scoreAlertCheck: 'driversLicense.scoreAlertCheck',
} as const;

/**
 * The person's driver's licence. The record has no CPF if there is no licence, or until it has loaded. `refusal` is the
 * licence service's reason for not giving one. If a request gets lost, the last licence stays.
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
        // Meanwhile a newer answer may have arrived, or the person has deleted the licence.
        if (!signal.aborted) dispatch({ type: 'FETCH_DRIVER_LICENSE_SUCCESS', driverLicense });
        tellLicense(driverLicense);
        return driverLicense;
      } catch (error) {
        setUserProperties({ ENCONTROU_CNH: false });
        throw error;
      }
    },
    enabled: Boolean(cpf && state) && !kept.deleted,
    // After a failure, the person tries again. Screens that open don't do it by themselves.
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
    /** True if the confirmed holder shares the licence, and its data have loaded. */
    isOpen: isShared && !isAwaited,
    /** True if the licence didn't load. Another try may help. */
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
