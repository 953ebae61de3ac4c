import { useEffect } from 'react';

import { dropUnpayableDebits } from '@/store/checkout/toggleDebitSelectionInCheckout';
import { useAppDispatch } from '@/store/hooks';

import { useTarvioServices } from '../services/useTarvioServices';
import { useIsLicensingBlocked } from './useIsLicensingBlocked';

/** Takes the licensing out of the selection, and out of the total, when the vehicle turns out to be blocked. */
export const usePayableSelection = () => {
  const dispatch = useAppDispatch();
  const { licenseService, renainfService } = useTarvioServices().data;
  const { isLicensingBlocked } = useIsLicensingBlocked();

  useEffect(() => {
    if (isLicensingBlocked) dispatch(dropUnpayableDebits({ licenseService, renainfService }, isLicensingBlocked));
  }, [dispatch, isLicensingBlocked, licenseService, renainfService]);
};
