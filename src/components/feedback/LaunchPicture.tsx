import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { Box } from '@/design-system/Box';
import { LogoTarvio } from '@/design-system/LogoTarvio';
import { colors } from '@/design-system/theme';
import { splash } from '@/platform/splash';

/** After that a picture that stands still looks as if nothing happened. */
const PATIENCE = 1500;

type LaunchPictureProps = {
  /** How long something like it has been there, in milliseconds. */
  shownFor?: number;
};

/** Looks like what the phone shows while the app is read, so that nothing jumps. Soon it says that something is going on. */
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
