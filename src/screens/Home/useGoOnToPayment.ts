import { useNavigation } from '@react-navigation/native';

import { hasDebitPayable } from '@/api/debits/debits';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useAppDispatch } from '@/store/hooks';
import { noteShown } from '@/store/user/addToUser';

/**
 * If the person signed up to pay, this opens the payment. It does so only if the app already knows that there is something
 * to pay.
 */
export const useGoOnToPayment = (useCase?: string | null) => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const openCheckout = useOpenCheckout();
  const debits = useDebits();
  const { testABOnboardingIpvaExperience } = useTestABConfig();
  const { isFullDialogEnabled, ipvaDebits, availablePaymentMethods } = useIpvaExperience();

  return () => {
    const isKnown = !debits.isLoading && !debits.isError;
    if (useCase !== 'DEBITOS' || !isKnown || !hasDebitPayable(debits.data.debits)) return;

    // The IPVA is part of this payment, so its screen doesn't open by itself today.
    void dispatch(noteShown('ipvaScreen', { useCase: 'DEFAULT' }));
    if (testABOnboardingIpvaExperience && ipvaDebits.hasIPVADebit && isFullDialogEnabled) {
      navigation.navigate('IpvaScreen', { customEnabledPaymentOptions: availablePaymentMethods, useCase });
    } else openCheckout();
  };
};
