import type { ReactNode } from 'react';

import { Box, SpaceY, Typography } from '@/design-system';

type SectionProps = { title: string; children: ReactNode };

export const Section = ({ title, children }: SectionProps) => (
  <Box px="16px" pt="40px" pb="24px">
    <Typography type="subtitle1" mb="24px" role="heading">
      {title}
    </Typography>
    {children}
  </Box>
);

/** One component in all its variants, below its name. */
export const Sample = ({ title, children }: SectionProps) => (
  <Box mb="32px">
    <Typography type="caption" color="neutral_dark" mb="12px">
      {title}
    </Typography>
    <SpaceY y="12px">{children}</SpaceY>
  </Box>
);
