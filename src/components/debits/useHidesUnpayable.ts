import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

import { useIsInCheckout } from './useIsInCheckout';

/** Whether debits that can't be paid in the app are left out, as an experiment has it in the checkout. */
export const useHidesUnpayable = () => {
  const { test, value } = useTestABConfig().debitsBlocksLicensing;
  return useIsInCheckout() && test === true && value === 'hidden';
};
