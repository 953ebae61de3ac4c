import { useRoute } from '@react-navigation/native';

import { lookAgain } from '@/api/queryClient';
import { getScreenNameAccordingBvBankProposalStatus } from '@/components/orders/openUnifiedOrder';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';
import { useRefreshOnFocus } from '@/hooks/query/useRefreshOnFocus';

import type { BvLoan } from '../bvClient';
import { useBvNavigation } from '../routes';

/** A proposal's status may change while its page is open. Then the page for the new status opens. */
export const useFollowStatus = ({ status }: BvLoan) => {
  const navigation = useBvNavigation();
  const { name } = useRoute();
  useRefreshOnFocus(() => lookAgain(['creditas']));
  const screen = getScreenNameAccordingBvBankProposalStatus({ status });
  useLeadOn(Boolean(screen && screen !== name), () => navigation.replace(screen!));
};
