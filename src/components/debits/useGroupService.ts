import type { DebitGroup } from '@/api/debits/debits';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { isLicensing, isRenainf } from '@/store/checkout/debitSelection';
import { useAppSelector } from '@/store/hooks';

import { hasRenainfWithoutLicensing } from './calculateCurrentValue';
import { useIsInCheckout } from './useIsInCheckout';

/**
 * The app's service whose fee belongs to a group. It is the licensing service, or the one for RENAINF fines if these are
 * paid without the licensing.
 */
export const useGroupService = ({ type }: DebitGroup) => {
  const { debits_groups } = useDebits().data;
  const { licenseService, renainfService } = useTarvioServices().data;
  const isInCheckout = useIsInCheckout();

  const hasRenainfOnly = useAppSelector(({ checkout }) =>
    isInCheckout
      ? checkout.debits.some(isRenainf) && !checkout.debits.some(isLicensing)
      : hasRenainfWithoutLicensing(debits_groups),
  );
  return (type === 'DEBITS' && hasRenainfOnly && renainfService) || licenseService;
};
