import { useRoute } from '@react-navigation/native';

import { lookAgain } from '@/api/queryClient';
import { getScreenNameAccordingBvBankProposalStatus } from '@/components/orders/openUnifiedOrder';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';

import type { BvLoan } from '../bvClient';
import { useBvNavigation } from '../routes';

/** A proposal moves on while its page is open. What is said of it then is on another. */
export const useFollowStatus = ({ status }: BvLoan) => {
  const navigation = useBvNavigation();
  const { name } = useRoute();
  useRefreshOnFocus(() => lookAgain(['creditas']));
  const screen = getScreenNameAccordingBvBankProposalStatus({ status });
  useLeadOn(Boolean(screen && screen !== name), () => navigation.replace(screen!));
};
