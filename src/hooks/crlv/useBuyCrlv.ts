import { useNavigation } from '@react-navigation/native';

import { useOpenCheckout } from '../checkout/useOpenCheckout';
import { useCrlvPermission } from './useCrlvPermission';

/** The way to the current vehicle's document: to the checkout, or first to the check of the owner's face. */
export const useBuyCrlv = () => {
  const navigation = useNavigation();
  const openCheckout = useOpenCheckout();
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
