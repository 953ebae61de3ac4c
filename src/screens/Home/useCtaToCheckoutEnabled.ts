import { hasDebitPayable, hasDebitsNotInProcess } from '@/api/debits/debits';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useDebits } from '@/hooks/debits/useDebits';

/** Whether Home calls to the checkout, for which its top changes colours. */
export const useCtaToCheckoutEnabled = () => {
  const { debits } = useDebits().data;
  const isInTest = useTestABConfig().testABCTAToCheckoutInHome === 'test';
  return isInTest && hasDebitsNotInProcess(debits) && hasDebitPayable(debits);
};
