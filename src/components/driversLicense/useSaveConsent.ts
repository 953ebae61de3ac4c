import { ConsentIds, type ConsentStatus } from '@/api/permissions/permissionsApi';
import { renew } from '@/api/queryClient';
import { NotKnownYet } from '@/api/sendOrFind';
import { getTransactionId, type TracingOptions } from '@/api/tracing/tracing';
import { useDriverLicense } from '@/hooks/driversLicense/useDriverLicense';
import { fetchDriverLicense } from '@/store/driverLicense/actions';
import { useAppDispatch } from '@/store/hooks';
import { saveUserConsent } from '@/store/permissions/actions';

/** Saving the same choice twice does no harm. */
export const consentFailureText = (error: unknown) =>
  error instanceof NotKnownYet
    ? 'Ainda não sabemos se sua escolha foi salva. Confira sua conexão e tente de novo.'
    : 'Não conseguimos salvar sua escolha. Tente de novo em instantes.';

type SaveOptions = {
  tracing?: TracingOptions;
  reloadUseCase?: TracingOptions['useCase'];
  /** Called between the two requests. */
  onSaved?: () => unknown;
};

/**
 * Saves whether the person shares their licence's data. Then it loads the licence again, which depends on that choice. It
 * fails only if the consent isn't saved. If the licence doesn't load, the screen that shows it asks again.
 */
export const useSaveConsent = () => {
  const dispatch = useAppDispatch();
  const { state } = useDriverLicense().data;

  return async (
    status: ConsentStatus,
    { tracing, reloadUseCase = 'RELOAD_AFTER_CONSENT', onSaved }: SaveOptions = {},
  ) => {
    await dispatch(saveUserConsent(ConsentIds.DriversLicense, status, tracing));
    await onSaved?.();
    if (!state) return;
    const reload = { useCase: reloadUseCase, transactionId: getTransactionId() };
    await dispatch(fetchDriverLicense(state, null, reload)).catch(() => void renew(['driversLicense']));
  };
};
