import { ActivityIndicator } from 'react-native';

import { Box } from '@/design-system/Box';
import { colors } from '@/design-system/theme';

export const Loading = ({ label = 'Carregando' }) => (
  <Box flex={1} minHeight={120} alignItems="center" justifyContent="center">
    <ActivityIndicator size="large" color={colors.brand_primary_dark} accessibilityLabel={label} />
  </Box>
);
