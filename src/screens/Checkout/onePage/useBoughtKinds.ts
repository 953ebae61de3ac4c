import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useDebitsValueDetails } from '@/hooks/checkout/useDebitsValueDetails';

/** The order's amounts for each kind of debit, without the fee. A service has its own name. */
export const useBoughtKinds = () => {
  const { servicesPayload } = useCheckout();
  const { debitsValueDetails, debitsTotalValue } = useDebitsValueDetails();
  return servicesPayload
    ? [{ label: servicesPayload.itemDescription, value: debitsTotalValue }]
    : debitsValueDetails.filter(({ value }) => value > 0);
};
