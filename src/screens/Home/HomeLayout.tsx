import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { TourScrollView } from '@/components/tour/TourScrollView';
import { Box, colors } from '@/design-system';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';

/** Home's page. It is white while Home is about the IPVA. */
export const HomeLayout = ({ children }: { children: ReactNode }) => {
  const { isHomeIpvaEnabled } = useIpvaExperience();
  return (
    <TourScrollView style={[styles.screen, isHomeIpvaEnabled && styles.white]}>
      <Box px="20px" pb="16px">
        {children}
      </Box>
    </TourScrollView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutral_lightest },
  white: { backgroundColor: colors.neutral_white },
});
