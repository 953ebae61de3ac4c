import { ActivityIndicator } from 'react-native';

import { Box, colors } from '@/design-system';

export const Loading = ({ label = 'Carregando' }) => (
  <Box flex={1} minHeight={120} alignItems="center" justifyContent="center">
    <ActivityIndicator size="large" color={colors.brand_primary_dark} aria-label={label} />
  </Box>
);
