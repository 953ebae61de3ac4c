import type { DebitGroup } from '@/api/debits/debits';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { isLicensing } from '@/store/checkout/debitSelection';
import { useAppSelector } from '@/store/hooks';

import { useIsInCheckout } from './useIsInCheckout';

/** The service of the app whose fee comes with a group: unblocking RENAINF fines, unless the licensing is paid too. */
export const useGroupService = ({ type, debits }: DebitGroup) => {
  const { debits_groups } = useDebits().data;
  const { licenseService, renainfService } = useTarvioServices().data;
  const isInCheckout = useIsInCheckout();

  const hasRenainfOnly = useAppSelector(({ checkout }) =>
    isInCheckout
      ? checkout.debits.some(isRenainf) && !checkout.debits.some(isLicensing)
      : debits.some(isRenainf) && debits_groups.every((group) => group.type !== 'LICENCIAMENTO'),
  );
  return (type === 'DEBITS' && hasRenainfOnly && renainfService) || licenseService;
};

const isRenainf = ({ isRenainfError }: { isRenainfError?: boolean }) => Boolean(isRenainfError);
