import { Box } from './Box';
import { Picture } from './Picture';
import { colors } from './theme';
import { Typography } from './Typography';

type AvatarProps = {
  /** The person's name: its first letter stands where there is no picture. */
  user?: string;
  pictureUrl?: string;
  size?: keyof typeof sizes;
  variant?: 'primary' | 'secondary';
  hasNotification?: boolean;
};

const sizes = {
  xs: { diameter: 24, initial: 12 },
  sm: { diameter: 40, initial: 18 },
  md: { diameter: 48, initial: 24 },
  lg: { diameter: 64, initial: 32 },
};

export const Avatar = ({ user = '', pictureUrl, size = 'lg', variant = 'primary', hasNotification }: AvatarProps) => {
  const { diameter, initial } = sizes[size];
  const isPrimary = variant === 'primary';
  return (
    <Box accessible role="img" aria-label={user || 'Foto do perfil'} w={diameter} h={diameter}>
      <Box
        flex={1}
        alignItems="center"
        justifyContent="center"
        borderRadius={50}
        bg={isPrimary ? colors.brand_primary_darkest : colors.brand_primary}
        style={{ overflow: 'hidden' }}
      >
        {pictureUrl ? (
          <Picture testID="image" source={{ uri: pictureUrl }} style={{ width: diameter, height: diameter }} />
        ) : (
          <Typography
            allowFontScaling={false}
            type="bodyText"
            size={initial}
            weight={700}
            color={isPrimary ? 'neutral_white' : 'neutral_darkest'}
          >
            {[...user][0]}
          </Typography>
        )}
      </Box>
      {hasNotification && (
        <Box
          testID="notification"
          position="absolute"
          right={0}
          zIndex={1}
          w={diameter / 3.5}
          h={diameter / 3.5}
          borderRadius={50}
          bg="red"
        />
      )}
    </Box>
  );
};
