import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

import { useIsInCheckout } from './useIsInCheckout';

/** True if the checkout hides debits that can't be paid in the app. An experiment decides that. */
export const useHidesUnpayable = () => {
  const { test, value } = useTestABConfig().debitsBlocksLicensing;
  return useIsInCheckout() && test === true && value === 'hidden';
};
