import { useEffect } from 'react';

import { keepPayableDebits } from '@/store/checkout/toggleDebitSelectionInCheckout';
import { useAppDispatch } from '@/store/hooks';

import { useDebits } from '../debits/useDebits';
import { useTarvioServices } from '../services/useTarvioServices';
import { useIsPaying } from './runningPayment';
import { useCheckout } from './useCheckout';
import { useIsLicensingBlocked } from './useIsLicensingBlocked';

/** Has the selection, and with it the total, follow what can be paid while the checkout is open. */
export const usePayableSelection = () => {
  const dispatch = useAppDispatch();
  const { licenseService, renainfService } = useTarvioServices().data;
  const { isLicensingBlocked } = useIsLicensingBlocked();
  const { data: debits } = useDebits();
  const isPaying = useIsPaying();
  const { checkoutInOrderWithoutEmissionFlow, selectedPaymentMethods } = useCheckout();
  // Who was told of the blocks may pay the licensing all the same, without the document.
  const isAllowed = Boolean(checkoutInOrderWithoutEmissionFlow) && selectedPaymentMethods.length > 0;
  const isRefused = isLicensingBlocked && !isAllowed;

  useEffect(() => {
    if (debits.isLoadingDebits || isPaying) return;
    dispatch(keepPayableDebits({ licenseService, renainfService }, isRefused, debits));
  }, [dispatch, isRefused, licenseService, renainfService, debits, isPaying]);
};
