import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { calculateTotals } from '@/store/checkout/totals';
import { useAppSelector } from '@/store/hooks';

import type { FullListProps } from './FullList';
import { useIsInCheckout } from './useIsInCheckout';

/** What the list comes to, in centavos: in the checkout what is selected, elsewhere all of it. */
export const useListTotal = ({ digitalDocument, servicesPayload }: FullListProps) => {
  const isInCheckout = useIsInCheckout();
  const { debits } = useDebits().data;
  const items = useAppSelector(({ checkout }) => (isInCheckout ? checkout.debits : debits));
  const services = useTarvioServices().data;
  const documentService = services.services.find(({ type }) => type === 'ECRLV');

  return calculateTotals(items, {
    isDigitalDocument: digitalDocument,
    fee: (digitalDocument ? documentService : services.licenseService)?.fee.value,
    servicesPayload,
    services,
  }).total;
};
