import { useIsFocused } from '@react-navigation/native';
import { lazy, Suspense, useEffect, useState } from 'react';

import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';

const AlertBar = lazy(async () => ({ default: (await import('./ipva/AlertBar')).AlertBar }));

/** While Home is visible, a notice at its top says that the IPVA can be paid. */
export const AlertIpva = () => {
  const isFocused = useIsFocused();
  const { isAlertEnabled, openAlertIpva, setOpenAlertIpva } = useIpvaExperience();
  const isDue = isFocused && isAlertEnabled;
  const [hasSlidIn, setSlidIn] = useState(false);

  useEffect(() => {
    if (!isDue) return undefined;
    setOpenAlertIpva(true);
    return () => setOpenAlertIpva(false);
  }, [isDue, setOpenAlertIpva]);

  return isAlertEnabled && openAlertIpva ? (
    <Suspense>
      <AlertBar slidesIn={!hasSlidIn} onSlidIn={() => setSlidIn(true)} />
    </Suspense>
  ) : null;
};
