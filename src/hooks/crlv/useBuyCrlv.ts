import { useNavigation } from '@react-navigation/native';

import type { CheckoutParams } from '@/navigation/routes';

import { useOpenCheckout } from '../checkout/useOpenCheckout';
import { useCrlvPermission } from './useCrlvPermission';

/**
 * Opens the purchase of the current vehicle's document. With `isInSteps`, it is always the checkout in steps. If a face
 * check is needed, that opens first.
 */
export const useBuyCrlv = ({ isInSteps = false } = {}) => {
  const navigation = useNavigation();
  const openUsualCheckout = useOpenCheckout();
  const openCheckout = (sale: CheckoutParams) =>
    isInSteps ? navigation.navigate('CheckoutStack', sale) : openUsualCheckout(sale);
  const { isNeeded, isLoading, status, isGranted, isNew } = useCrlvPermission();

  const buy = () => {
    if (!isNeeded) return openCheckout({ digitalDocument: true, shouldAskCpfAndRenavam: false });
    if (status === 'CREATED' || status === 'ERROR') return navigation.navigate('CRLVPermissionFallback', { status });
    if (isNew) return navigation.navigate('SelfieAuthInstructionsCRLV');
    // Without a passed face check, the owner's CPF and the RENAVAM must prove that the person may have the document.
    return openCheckout({ digitalDocument: true, shouldAskCpfAndRenavam: !isGranted });
  };
  return { buy, isLoading };
};
