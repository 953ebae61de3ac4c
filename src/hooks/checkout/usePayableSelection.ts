import { useEffect } from 'react';

import { keepPayableDebits } from '@/store/checkout/toggleDebitSelectionInCheckout';
import { useAppDispatch } from '@/store/hooks';

import { useDebits } from '../debits/useDebits';
import { useTarvioServices } from '../services/useTarvioServices';
import { useIsPaying } from './runningPayment';
import { useCheckout } from './useCheckout';
import { useIsLicensingBlocked } from './useIsLicensingBlocked';

/** While the checkout is open, removes selected items that can't be paid any more. The total changes with them. */
export const usePayableSelection = () => {
  const dispatch = useAppDispatch();
  const { licenseService, renainfService } = useTarvioServices().data;
  const { isLicensingBlocked } = useIsLicensingBlocked();
  const { data: debits } = useDebits();
  const isPaying = useIsPaying();
  const { checkoutInOrderWithoutEmissionFlow, selectedPaymentMethods } = useCheckout();
  // After the app has told the person about the blocks, they may still pay the licensing, without the document.
  const isAllowed = Boolean(checkoutInOrderWithoutEmissionFlow) && selectedPaymentMethods.length > 0;
  const isRefused = isLicensingBlocked && !isAllowed;

  useEffect(() => {
    if (debits.isLoadingDebits || isPaying) return;
    dispatch(keepPayableDebits({ licenseService, renainfService }, isRefused, debits));
  }, [dispatch, isRefused, licenseService, renainfService, debits, isPaying]);
};
