import { useNavigation } from '@react-navigation/native';

import type { CheckoutParams } from '@/navigation/routes';

import { useOpenCheckout } from '../checkout/useOpenCheckout';
import { useCrlvPermission } from './useCrlvPermission';

/**
 * The way to the current vehicle's document: to the checkout that the person gets, or always to the one in steps; or first
 * to the check of the owner's face.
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
    // Without a check that has passed, the owner's papers must say that the person may have it.
    return openCheckout({ digitalDocument: true, shouldAskCpfAndRenavam: !isGranted });
  };
  return { buy, isLoading };
};
