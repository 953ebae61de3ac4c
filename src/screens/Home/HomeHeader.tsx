import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, colors, Typography } from '@/design-system';
import { useIpvaExperience } from '@/hooks/ipva/useIpvaExperience';
import { useNotificationsCount } from '@/hooks/notification/useNotificationsCount';
import { useUser } from '@/hooks/user/useUser';
import { getFirstName } from '@/utils/names';

import { HeaderButtons } from './HeaderButtons';

export const HomeHeader = () => {
  const insets = useSafeAreaInsets();
  const { name } = useUser().data.user;
  const greeting = `Oi ${getFirstName(name)}`.trim();
  const { isHomeIpvaEnabled } = useIpvaExperience();
  const { data: notices } = useNotificationsCount();

  return (
    <Box pt={insets.top + 24} pb="24px">
      {!isHomeIpvaEnabled && (
        <>
          <View style={styles.band} />
          <RemotePicture path="img/home-dash.png" width={90} height={345} style={styles.dash} />
        </>
      )}
      <HeaderButtons notificationsCount={notices?.newNotificationsCount} isHomeIpva={isHomeIpvaEnabled} />
      {isHomeIpvaEnabled ? (
        <>
          <Typography type="subtitle1" mt="16px" role="heading" {...PAGE}>
            {`${greeting} 👋`}
          </Typography>
          <Typography type="body2">Fique de olho no IPVA do seu Veículo! 👀</Typography>
        </>
      ) : (
        <Typography type="h2" color="neutral_white" mt="24px" role="heading" {...PAGE}>
          {`${greeting}, tudo certo?`}
        </Typography>
      )}
    </Box>
  );
};

/** The page's title in a browser. Other people can see it, so it doesn't include the person's name. */
const PAGE = { dataSet: { page: 'Início' } };

// The blue is behind the whole header, even with large texts. It reaches both edges of the page, and continues behind the
// first card.
const styles = StyleSheet.create({
  dash: { position: 'absolute', bottom: -412, right: -20 },
  band: {
    position: 'absolute',
    top: 0,
    left: -20,
    right: -20,
    bottom: -145,
    backgroundColor: colors.brand_primary_darkest,
  },
});
