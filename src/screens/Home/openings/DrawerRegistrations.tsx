import { useEffect, useEffectEvent } from 'react';

import { DrawerNames } from '@/components/drawers/drawerNames';
import { drawersManager } from '@/components/drawers/drawersManager';

import { CommunicationDrawer, useCommunicationRules } from './CommunicationDrawer';
import { CrlvWrapper } from './CrlvWrapper';
import { DebitsWrapper } from './DebitsTour';
import { LicensingOverdueDrawerWrapper } from './LicensingOverdueDrawer';
import { useCrlvRules } from './useCrlvRules';
import { useTourRules } from './useTourRules';

const DELAY = 3000;

/** Tells the drawers manager which drawers should open on Home. The first one in the list opens first. */
export const DrawerRegistrations = ({ hasConfirmed }: { hasConfirmed: boolean }) => {
  const tours = useTourRules();
  const { shouldShowCommunication, screens } = useCommunicationRules();
  const { shouldShowCrlvDrawer, onOpenCrlv } = useCrlvRules(hasConfirmed);
  const { shouldShowLicensingTour, shouldShowTourDebits } = tours;

  const onOpenLicensing = useEffectEvent(() => tours.onOpenTourLicensingDebits());
  const onOpenDebits = useEffectEvent(() => tours.onOpenTourDebits());

  useEffect(() => {
    drawersManager.registerDrawer([
      {
        name: DrawerNames.TOUR_LICENSING_DEBITS,
        component: <LicensingOverdueDrawerWrapper />,
        screens: ['Home'],
        shouldShow: shouldShowLicensingTour,
        delayToOpen: DELAY,
        onOpen: () => onOpenLicensing(),
      },
      {
        name: DrawerNames.TOUR_DEBITS,
        component: <DebitsWrapper />,
        screens: ['Home'],
        shouldShow: shouldShowTourDebits,
        delayToOpen: DELAY,
        onOpen: () => onOpenDebits(),
      },
      {
        name: DrawerNames.COMMUNICATION_DRAWER,
        component: <CommunicationDrawer />,
        screens,
        shouldShow: shouldShowCommunication,
        delayToOpen: DELAY,
      },
      {
        name: DrawerNames.CRLV_DRAWER,
        component: <CrlvWrapper />,
        screens: ['Home'],
        shouldShow: shouldShowCrlvDrawer,
        delayToOpen: DELAY,
        onOpen: onOpenCrlv,
      },
    ]);
  }, [
    shouldShowLicensingTour,
    shouldShowTourDebits,
    shouldShowCommunication,
    screens,
    shouldShowCrlvDrawer,
    onOpenCrlv,
  ]);

  return null;
};
