import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';

import { findPaidJustos } from '@/api/insurance/justosPayments';
import { lookAgain } from '@/api/queryClient';

import { useRefreshOnFocus } from '../query/useRefreshOnFocus';
import { useUser } from '../user/useUser';

export const PAID_JUSTOS = ['JustosQuotation', 'paid'] as const;

/**
 * Whether the person has paid for a Justos insurance but hasn't seen the result, for example because they closed the app
 * while paying. The insurance ends if they don't do the next step. `open` shows that step.
 */
export const usePaidJustos = () => {
  const navigation = useNavigation();
  const { phone = '' } = useUser().data.user;
  const { data: paid } = useQuery({
    queryKey: PAID_JUSTOS,
    queryFn: () => findPaidJustos(phone),
    enabled: Boolean(phone),
    retryOnMount: true,
  });
  useRefreshOnFocus(() => lookAgain(PAID_JUSTOS));
  return {
    isPaid: Boolean(paid),
    open: () => navigation.navigate('JustosStack', { screen: 'JustosScreenAfterWebViewAtAll', params: paid! }),
  };
};
