import { useCallback, useState } from 'react';

import { useIsCrlvAvailableToBuy } from '@/hooks/crlv/useIsCrlvAvailableToBuy';
import { useDebits } from '@/hooks/debits/useDebits';
import { useLicensingDebits } from '@/hooks/licensing/useLicensingDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { useUser } from '@/hooks/user/useUser';
import { useAppSelector } from '@/store/hooks';

/** Whether the vehicle's document can be bought. Undefined until that is certain. */
export const useCrlvOffer = () => {
  const isAvailable = useIsCrlvAvailableToBuy();
  const { isSuccess, data } = useTarvioServices();
  if (isAvailable) return 'available';
  return isSuccess && data.ecrlvService?.status === 'NOT AVAILABLE' ? 'unavailable' : undefined;
};

/**
 * If the person signed up for the vehicle's document, this offers it after they have confirmed the vehicle. It does so once
 * each time that Home is opened.
 */
export const useCrlvRules = (hasConfirmed: boolean) => {
  const [hasOpened, setOpened] = useState(false);
  const isWanted = useAppSelector(({ onboarding }) => onboarding.selectedUseCase === 'CRLV');
  const { lastVehicleId } = useUser().data.user;
  const debits = useDebits();
  const licensing = useLicensingDebits();
  const offer = useCrlvOffer();

  const isKnown = !debits.isLoading && !debits.isError && (licensing.isSuccess || licensing.isError);
  const owesLicensing = debits.data.debits_groups.some(({ type }) => type === 'LICENCIAMENTO');
  // The licensing includes the document, and may have its own screen that says so.
  const isFree = !owesLicensing || (licensing.isSuccess && !licensing.data.fullDialog.isEnabled);

  return {
    shouldShowCrlvDrawer:
      !hasOpened && isWanted && hasConfirmed && Boolean(lastVehicleId) && isKnown && isFree && Boolean(offer),
    onOpenCrlv: useCallback(() => setOpened(true), []),
  };
};
