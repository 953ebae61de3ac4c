import { useNavigation } from '@react-navigation/native';

import { useOpenOverHome } from '@/components/drawers/openByItself';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useAppDispatch } from '@/store/hooks';
import { noteShown } from '@/store/user/addToUser';

const DELAY = 2500;

/** Once a day, offers to pay the IPVA, while it isn't overdue. */
export const useIpvaInvitation = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const { isFullDialogForcedShowEnabled, availablePaymentMethods } = useIpvaExperience();

  const open = () => {
    void dispatch(noteShown('ipvaScreen', { useCase: 'DEFAULT' }));
    navigation.navigate('IpvaScreen', { customEnabledPaymentOptions: availablePaymentMethods });
  };
  useOpenOverHome(isFullDialogForcedShowEnabled, open, DELAY);
};
