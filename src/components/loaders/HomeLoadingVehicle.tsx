import { type ReactNode, useEffect, useState } from 'react';

import { Box, colors, ProgressBar, Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';
import { useAppWidth } from '@/design-system/useAppWidth';

import { VehicleAnimation } from './VehicleAnimation';

type HomeLoadingVehicleProps = {
  /** Shown under the bar instead of the text. */
  renderContentBelowLoader?: () => ReactNode;
};

/** The bar only follows the time. `timer` is in seconds, and `limit` is the percentage at which the bar stops. */
export const vehicleLoaderConfig = { timer: 40, limit: 95, frequency: 40 / 95 };

/** Shows a small moving car while the person waits. */
export const HomeLoadingVehicle = ({ renderContentBelowLoader }: HomeLoadingVehicleProps) => {
  const width = useAppWidth();

  return (
    <Box w="100%" px="24px" py="36px" bg={colors.neutral_white} justifyContent="center" borderRadius={4}>
      <Box alignItems="center">
        <VehicleAnimation width={width / 2.5} />
      </Box>
      <Box style={{ transform: [{ scaleY: 2.5 }] }}>
        <ProgressBar
          step={usePercentOfWait()}
          totalSteps={100}
          progressColor={color.primary}
          aria-label="Carregando"
          disableAnimation
        />
      </Box>
      <Box pt="24px" pb="24px">
        {renderContentBelowLoader?.() ?? (
          <Typography weight={700} align="center" customColor={color.greyThree}>
            Carregando os dados do veículo...
          </Typography>
        )}
      </Box>
    </Box>
  );
};

const usePercentOfWait = () => {
  const [percent, setPercent] = useState(0);
  const { limit, frequency } = vehicleLoaderConfig;
  const isResting = percent >= limit;
  useEffect(() => {
    if (isResting) return;
    const timer = setInterval(() => setPercent((now) => now + 1), frequency * 1000);
    return () => clearInterval(timer);
  }, [isResting, frequency]);
  return percent;
};
