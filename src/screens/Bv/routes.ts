import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { getScreenNameAccordingBvBankProposalStatus } from '@/components/orders/openUnifiedOrder';
import { useEndOverServices } from '@/hooks/navigation/useEndOverServices';
import type { BvBankStackParams } from '@/navigation/routes';

type Navigation = NativeStackNavigationProp<BvBankStackParams>;

export const useBvNavigation = () => useNavigation<Navigation>();

/** After a reload, the screen's params may be missing. */
export const useBvParams = <Screen extends keyof BvBankStackParams>() =>
  (useRoute<RouteProp<BvBankStackParams, Screen>>().params ?? {}) as Partial<NonNullable<BvBankStackParams[Screen]>>;

/** BV has refused the loan, so there is no step to go back to. `comeToThisScreenFrom` is for the analytics. */
export const onErrorNavigationBvStack = (navigation: Navigation, comeToThisScreenFrom: string) =>
  navigation.reset({ index: 0, routes: [{ name: 'BvBankProposalDeniedScreen', params: { comeToThisScreenFrom } }] });

type Ending = NonNullable<ReturnType<typeof getScreenNameAccordingBvBankProposalStatus>>;

/** Ends the flow in either stack, and shows its result. Only the services stay below that screen. */
export const useEndBv = () => {
  const end = useEndOverServices();
  return (screen: Ending, params?: { comeToThisScreenFrom: string }) => end('BvBankStack', { screen, params });
};
