import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { TourScrollView } from '@/components/tour/TourScrollView';
import { Box, colors } from '@/design-system';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';

/** Home's page: white while it is about the IPVA, else with a dark band behind its top. */
export const HomeLayout = ({ children }: { children: ReactNode }) => {
  const { isHomeIpvaEnabled } = useIpvaExperience();
  return (
    <TourScrollView style={[styles.screen, isHomeIpvaEnabled && styles.white]}>
      {!isHomeIpvaEnabled && (
        <Box position="absolute" top={0} left={0} right={0} h={375} bg={colors.brand_primary_darkest} />
      )}
      <Box px="20px" pb="40px">
        {children}
      </Box>
    </TourScrollView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutral_lightest },
  white: { backgroundColor: colors.neutral_white },
});
