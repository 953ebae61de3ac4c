import { lazy, useEffect } from 'react';

import { logEvent } from '@/analytics/analytics';
import { DrawerNames } from '@/components/drawers/drawerNames';
import { useDrawersManager } from '@/components/drawers/drawersManager';

const HomeLicensingDrawer = lazy(async () => ({
  default: (await import('./HomeLicensingDrawer')).HomeLicensingDrawer,
}));

/** Makes the drawer with the summary of the licensing known, and gives the ways to open and close it. */
export const useLicensingDrawers = () => {
  const { registerDrawer, openDrawer, closeDrawer } = useDrawersManager();

  useEffect(() => {
    registerDrawer([
      {
        name: DrawerNames.LICENSING_DEBITS,
        component: <HomeLicensingDrawer />,
        screens: ['LicensingScreen', 'Home', 'Vehicle'],
        onOpen: () => logEvent('VISUALIZOU_DRAWER_LICENCIAMENTO'),
      },
    ]);
  }, [registerDrawer]);

  return { openDrawer, closeDrawer };
};
