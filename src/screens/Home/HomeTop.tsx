import type { ReactNode } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { DarkTop } from '@/components/layout/DarkTop';
import { Box, colors } from '@/design-system';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';

import { AlertIpva } from './AlertIpva';
import { CtaToCheckout, useCtaToCheckoutEnabled } from './CtaToCheckout';

/** The notices that stay at the top of Home. They reach behind the phone's status bar. Without them, the page does. */
export const HomeTop = ({ children }: { children: ReactNode }) => {
  const insets = useSafeAreaInsets();
  const { isHomeIpvaEnabled, openAlertIpva } = useIpvaExperience();
  const isCalled = useCtaToCheckoutEnabled();
  const hasStrip = isCalled || (isHomeIpvaEnabled && openAlertIpva);

  return (
    <Box flex={1}>
      {hasStrip && <Box h={insets.top} bg={colors.brand_secondary} />}
      <AlertIpva />
      <CtaToCheckout />
      <SafeAreaInsetsContext value={hasStrip ? { ...insets, top: 0 } : insets}>{children}</SafeAreaInsetsContext>
      {!hasStrip && !isHomeIpvaEnabled && <DarkTop color={colors.brand_primary_darkest} />}
    </Box>
  );
};
