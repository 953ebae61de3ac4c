import { useNavigation } from '@react-navigation/native';

import { hasDebitPayable } from '@/api/debits/debits';
import { useOpenCheckout } from '@/hooks/checkout/useOpenCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useAppDispatch } from '@/store/hooks';
import { noteShown } from '@/store/user/addToUser';

/** Leads somebody who signed up to pay on to the payment, where it is known by then that there is something to pay. */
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

    // The IPVA is among what they pay now: it doesn't open by itself today.
    void dispatch(noteShown('ipvaScreen', { useCase: 'DEFAULT' }));
    if (testABOnboardingIpvaExperience && ipvaDebits.hasIPVADebit && isFullDialogEnabled) {
      navigation.navigate('IpvaScreen', { customEnabledPaymentOptions: availablePaymentMethods, useCase });
    } else openCheckout();
  };
};
