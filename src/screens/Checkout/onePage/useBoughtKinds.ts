import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useDebitsValueDetails } from '@/hooks/checkout/useDebitsValueDetails';

/** What the order holds, by kind and without its fee. A service goes by its own name. */
export const useBoughtKinds = () => {
  const { servicesPayload } = useCheckout();
  const { debitsValueDetails, debitsTotalValue } = useDebitsValueDetails();
  return servicesPayload
    ? [{ label: servicesPayload.itemDescription, value: debitsTotalValue }]
    : debitsValueDetails.filter(({ value }) => value > 0);
};
