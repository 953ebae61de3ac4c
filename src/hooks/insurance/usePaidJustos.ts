import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';

import { findPaidJustos } from '@/api/insurance/justosPayments';
import { lookAgain } from '@/api/queryClient';

import { useRefreshOnFocus } from '../query/useRefreshOnFocus';
import { useUser } from '../user/useUser';

export const PAID_JUSTOS = ['JustosQuotation', 'paid'] as const;

/**
 * Whether Justos insures a vehicle without the person having heard of it, as where they closed the app while they paid: the
 * insurance ends if they don't do what comes next. `open` shows that.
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
