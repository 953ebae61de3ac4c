import { useEffect, useEffectEvent } from 'react';

import { logEvent } from '@/analytics/analytics';
import { clearSaleStop } from '@/api/checkout/antiFraud';
import { useTellCustomError } from '@/components/debits/useTellCustomError';
import { useOpenOverHome } from '@/components/drawers/openByItself';
import { readServiceTexts } from '@/components/vehicle/plateRefusal';
import { usePaidJustos } from '@/hooks/insurance/usePaidJustos';
import { useFetchVehicleMutation } from '@/hooks/vehicle/useFetchVehicleMutation';
import { fetchCrlvs } from '@/store/crlv/actions';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { readUser } from '@/store/user/actions';

import type { HomeEntry } from '../useHomeEntry';
import { DrawerRegistrations } from './DrawerRegistrations';
import { useFocusRules } from './useFocusRules';
import { useIpvaInvitation } from './useIpvaInvitation';
import { useLoanApproval } from './useLoanApproval';
import { useNewDocument } from './useNewDocument';

/** Everything that opens over Home by itself, in its order. This component draws nothing. */
export const Openings = ({ shouldConfirm, cameFromOnboarding, hasConfirmed }: HomeEntry) => {
  useArrival(cameFromOnboarding && shouldConfirm);
  const insurance = usePaidJustos();
  useOpenOverHome(insurance.isPaid, insurance.open);
  useLoanApproval();
  useIpvaInvitation();
  useNewDocument();
  useFocusRules(shouldConfirm && !hasConfirmed);
  // Every screen that explains a refused plate is over Home, so this is reported here.
  useTellCustomError(readServiceTexts(useFetchVehicleMutation().error).text);
  return <DrawerRegistrations hasConfirmed={hasConfirmed} />;
};

/** Loads the person's record again. If they have to confirm a vehicle, that step does it. */
const useArrival = (isBeingConfirmed: boolean) => {
  const dispatch = useAppDispatch();

  const arrive = useEffectEvent(async () => {
    clearSaleStop();
    if (isBeingConfirmed) return;
    await dispatch(readUser({ useCase: 'DEFAULT' })).catch(() => undefined);
    const { hasLoadedCrlv, isLoadingCrlv } = store.getState().crlv;
    // The documents usually load with the debits.
    if (!hasLoadedCrlv && !isLoadingCrlv) void dispatch(fetchCrlvs({ useCase: 'HOME_CRLV' }));
    logEvent('VISUALIZOU_HOME');
  });
  useEffect(() => void arrive().catch(() => undefined), []);
};
