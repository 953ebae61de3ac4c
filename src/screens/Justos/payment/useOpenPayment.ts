import { goBackAndOn } from '@/hooks/navigation/goBackAndOn';
import type { JustosPayment } from '@/navigation/routes';

import { useShowOverServices } from '../routes';

/** Opens the page where a plan is paid. Whoever leaves it, by whatever way, comes to what became of the payment. */
export const useOpenPayment = () => {
  const showOverServices = useShowOverServices();
  return (payment: JustosPayment) => {
    const params = { payment };
    const key = `payment-${payment.vehiclePolicyId}`;
    const result = { key, name: 'JustosPoolingResultScreenAfterWebView', params } as const;
    goBackAndOn(
      () => showOverServices(result),
      () => showOverServices(result, { name: 'JustosWebView', params }),
    );
  };
};
