import { Box, Typography } from '@/design-system';
import { useAppWidth } from '@/design-system/useAppWidth';

import { VehicleAnimation } from './VehicleAnimation';

type VehicleLoadingProps = {
  title?: string;
  /** Despite its name, this shows the title. Callers rely on that. */
  disableTitle?: boolean;
};

export const VehicleLoading = ({ title = 'Estamos carregando seus dados', disableTitle }: VehicleLoadingProps) => (
  <Box flex={1} alignItems="center" justifyContent="center" aria-busy aria-label="Carregando" role="status">
    <VehicleAnimation width={useAppWidth() / 2} />
    {disableTitle && (
      <Typography weight={700} size="21px" align="center" mb="100px">
        {title}
      </Typography>
    )}
  </Box>
);
