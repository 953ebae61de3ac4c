import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { logEvent, sendEventFirebase, setUserProperties, setUserPropertiesBraze } from '@/analytics/analytics';
import { rememberHomeIpva, useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useUser } from '@/hooks/user/useUser';

/** Tells the analytics each time that Home appears, and in which version. */
export const useTellHome = (cameFromOnboarding: boolean) => {
  const isFocused = useIsFocused();
  const { firstLogin = false } = useUser().data.user;
  const { isHomeIpvaEnabled } = useIpvaExperience();

  useEffect(() => {
    if (isFocused) logEvent('VISUALIZOU_A_HOME');
  }, [isFocused]);

  useEffect(() => {
    if (!cameFromOnboarding) sendEventFirebase('app_home_screenView', { screen: 'home', firstTime: firstLogin });
  }, [cameFromOnboarding, firstLogin]);

  useEffect(() => {
    rememberHomeIpva(isHomeIpvaEnabled);
    const HOME_VISUALIZADA = isHomeIpvaEnabled ? 'Experiência Ipva 2023' : 'Normal';
    setUserProperties({ HOME_VISUALIZADA });
    setUserPropertiesBraze('HOME_VISUALIZADA', HOME_VISUALIZADA);
  }, [isHomeIpvaEnabled]);
};
