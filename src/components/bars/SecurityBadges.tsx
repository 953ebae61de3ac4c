import { Platform } from 'react-native';

import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Typography } from '@/design-system';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

/** Shows who vouches for the service, before the person pays. */
export const SecurityBadges = () =>
  useTestABConfig().checkoutFooterBadgeIcons && Platform.OS === 'android' ? (
    <Box alignItems="center">
      <Typography type="caption" color="neutral_dark" mb="4px">
        Verificado por
      </Typography>
      <RemotePicture path="img/reclame-aqui.png" width={80} height={20} label="Atendimento bem avaliado" />
    </Box>
  ) : null;
