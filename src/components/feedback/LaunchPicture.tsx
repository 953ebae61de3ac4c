import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { Box } from '@/design-system/Box';
import { LogoTarvio } from '@/design-system/LogoTarvio';
import { colors } from '@/design-system/theme';
import { splash } from '@/platform/splash';

/** After this time, a picture that doesn't move looks as if the app had stopped. */
const PATIENCE = 1500;

type LaunchPictureProps = {
  /** How long a similar picture has already been visible, in milliseconds. */
  shownFor?: number;
};

/** Looks like the phone's own launch picture, so that nothing jumps. After a moment it shows that the app is loading. */
export const LaunchPicture = ({ shownFor = 0 }: LaunchPictureProps) => {
  const [isLate, setLate] = useState(shownFor > PATIENCE);

  useEffect(() => {
    const tell = () => {
      setLate(true);
      splash.hide();
    };
    const timer = setTimeout(tell, PATIENCE - shownFor);
    return () => clearTimeout(timer);
  }, [shownFor]);

  return (
    <Box flex={1} bg={colors.brand_secondary} alignItems="center" justifyContent="center">
      <LogoTarvio width={160} height={64} />
      <Box h={0}>
        {isLate && (
          <ActivityIndicator
            size="large"
            color={colors.neutral_darkest}
            accessibilityLabel="Abrindo"
            style={{ marginTop: 24 }}
          />
        )}
      </Box>
    </Box>
  );
};
