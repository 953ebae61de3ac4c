import { useEffect } from 'react';

import { DrawerNames } from '@/components/drawers/drawerNames';
import { useDrawersManager } from '@/components/drawers/drawersManager';
import { useCommunications } from '@/hooks/communication/useCommunications';

import { CommunicationDrawer } from './CommunicationDrawer';

/** Has the person's new communication open by itself, on the screens that it names. Draws nothing here. */
export const CommunicationRegistration = () => {
  const { id, screens } = useCommunications().data;
  const { registerDrawer } = useDrawersManager();

  useEffect(() => {
    registerDrawer([
      {
        name: DrawerNames.COMMUNICATION_DRAWER,
        component: <CommunicationDrawer />,
        screens: screens ?? [],
        shouldShow: Boolean(id),
        delayToOpen: 3000,
      },
    ]);
  }, [id, screens, registerDrawer]);

  return null;
};
