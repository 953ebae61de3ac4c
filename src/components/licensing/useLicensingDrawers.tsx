import { lazy, useEffect } from 'react';

import { logEvent } from '@/analytics/analytics';
import { DrawerNames } from '@/components/drawers/drawerNames';
import { drawersManager } from '@/components/drawers/drawersManager';

const HomeLicensingDrawer = lazy(async () => ({
  default: (await import('./HomeLicensingDrawer')).HomeLicensingDrawer,
}));

/** Registers the drawer with the summary of the licensing. Returns functions to open and close it. */
export const useLicensingDrawers = () => {
  useEffect(() => {
    drawersManager.registerDrawer([
      {
        name: DrawerNames.LICENSING_DEBITS,
        component: <HomeLicensingDrawer />,
        screens: ['LicensingScreen', 'Home', 'Vehicle'],
        onOpen: () => logEvent('VISUALIZOU_DRAWER_LICENCIAMENTO'),
      },
    ]);
  }, []);

  return drawersManager;
};
