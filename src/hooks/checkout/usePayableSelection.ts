import { useEffect } from 'react';

import { dropUnpayableDebits } from '@/store/checkout/toggleDebitSelectionInCheckout';
import { useAppDispatch } from '@/store/hooks';

import { useDebits } from '../debits/useDebits';
import { useTarvioServices } from '../services/useTarvioServices';
import { useIsLicensingBlocked } from './useIsLicensingBlocked';

/**
 * Takes out of the selection, and out of the total, what turns out to be in process already, and the licensing of a
 * blocked vehicle.
 */
export const usePayableSelection = () => {
  const dispatch = useAppDispatch();
  const { licenseService, renainfService } = useTarvioServices().data;
  const { isLicensingBlocked } = useIsLicensingBlocked();
  const { debits } = useDebits().data;

  useEffect(() => {
    dispatch(dropUnpayableDebits({ licenseService, renainfService }, isLicensingBlocked, debits));
  }, [dispatch, isLicensingBlocked, licenseService, renainfService, debits]);
};
