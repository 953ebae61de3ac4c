import { useState } from 'react';

import { logEvent, sendEventAndBraze, sendEventFirebase, setUserProperties } from '@/analytics/analytics';
import { readLicenseError } from '@/api/driversLicense/driverLicenseRecord';
import { getTransactionId } from '@/api/tracing/tracing';
import { useLicenseLoader } from '@/components/driversLicense/LicenseLoader';
import { useOpenHome } from '@/hooks/home/useOpenHome';
import { useParams } from '@/hooks/navigation/useParams';
import { getMMKVInstance } from '@/platform/fastStore';
import { MMKVPermissionsKeys } from '@/platform/permissionFlags';
import { fetchDriverLicense, type LicenseSetup } from '@/store/driverLicense/actions';
import { useAppDispatch } from '@/store/hooks';
import { performSignup } from '@/store/onboarding/performSignup';

/** Sends the typed data and opens the next step. The sign-up then counts as complete, whatever the answer is. */
export const useLicenseSetup = () => {
  const { editFromHome = false, stateSelected = '' } = useParams<'UserInputCpf'>();
  const dispatch = useAppDispatch();
  const openHome = useOpenHome();
  const loader = useLicenseLoader();
  const [failure, setFailure] = useState<unknown>();

  const finish = (skippedCNHAuth?: boolean) => {
    sendEventFirebase('app_setup_completedSetup');
    sendEventFirebase('app_setup_completedSetup_cnh', { pulouAuthCnh: skippedCNHAuth });
    logEvent('COMPLETOU_SETUP');
    logEvent('COMPLETOU_SETUP_CNH');
    if (skippedCNHAuth !== undefined) getMMKVInstance().set(MMKVPermissionsKeys.skippedCNHAuth, skippedCNHAuth);
    openHome({ cameFromOnboard: !editFromHome });
  };

  return {
    editFromHome,
    state: stateSelected,
    loader,
    /** Shown after the loader has disappeared. */
    failure: loader.isIdle ? failure : undefined,
    finish,

    send: async (setup: LicenseSetup) => {
      setFailure(undefined);
      const useCase = editFromHome ? 'FIRST_CNH' : 'ONBOARDING_V2';
      const tracing = { useCase, transactionId: getTransactionId() } as const;
      try {
        await loader.run(() => dispatch(fetchDriverLicense(stateSelected, setup, tracing)));
        if (!editFromHome) void performSignup({ useCase: 'INPUT_DRIVER_LICENSE_FINALLY' });
        setUserProperties({ CADASTROU_CNH: true });
        sendEventAndBraze('ADICIONOU_CNH');
      } catch (error) {
        setFailure(error);
      }
    },

    /** Called when the loader ends. Returns true if the next step can open. */
    closeLoader: () => {
      loader.rest();
      return !failure;
    },

    /** After a final refusal by the service, the flow ends. After other errors, the typed data stay. */
    answerFailure: () => {
      setFailure(undefined);
      const refusal = readLicenseError(failure);
      if (!refusal) return;
      if (!editFromHome) void performSignup({ useCase: 'INPUT_DRIVER_LICENSE_ERROR' });
      if (!refusal.data?.retryable) finish();
    },
  };
};
