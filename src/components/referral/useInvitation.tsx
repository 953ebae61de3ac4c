import { useState } from 'react';

import { Drawer } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useUser } from '@/hooks/user/useUser';
import { useAppDispatch } from '@/store/hooks';

import { InviteFriendsDrawer } from './InviteFriendsDrawer';
import { shouldShowInviteDrawer } from './shouldShowInviteDrawer';

const SWITCHES = { CRLV: 'drawerCrlv', FIPE: 'drawerFipe', 'Detalhes do pedido': 'drawerOrders' } as const;

/** Sometimes, when the person leaves a screen that was useful to them, it first asks them to recommend the app. */
export const useInvitation = (customScreen: keyof typeof SWITCHES, orderType?: string) => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const { user } = useUser().data;
  const [isOpen, setOpen] = useState(false);
  const isOn = useTestABConfig().featureFlagDrawersReferral[SWITCHES[customScreen]];
  const close = () => setOpen(false);

  return {
    leave: (hasServed: boolean) => {
      if (!shouldShowInviteDrawer(user, setOpen, dispatch, isOn && hasServed)) goBack();
    },
    drawer: (
      <Drawer isVisible={isOpen} handleCloseDrawer={close}>
        <InviteFriendsDrawer customScreen={customScreen} orderType={orderType} closeDrawer={close} />
      </Drawer>
    ),
  };
};
