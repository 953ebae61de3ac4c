import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CloseButton } from '@/components/bars/CloseButton';
import { Box, Typography } from '@/design-system';
import { useReturnToHome } from '@/hooks/home/useReturnToHome';

export const ProfileTopBar = ({ firstName }: { firstName: string }) => (
  <Box h={110} mt={useSafeAreaInsets().top} justifyContent="center">
    <Box position="absolute" top={16} left={16}>
      <CloseButton onPress={useReturnToHome()} />
    </Box>
    <Typography size="24px" weight={700} align="center" role="heading">
      {firstName}
    </Typography>
  </Box>
);
