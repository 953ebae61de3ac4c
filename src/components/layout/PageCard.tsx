import type { ReactNode } from 'react';

import { Box, colors } from '@/design-system';

type PageCardProps = { children: ReactNode; hasBorder?: boolean | null };

/** One of Home's large white cards. On a white page, it has a border. */
export const PageCard = ({ children, hasBorder }: PageCardProps) => (
  <Box
    w="100%"
    p="16px"
    mb="24px"
    borderRadius="8px"
    bg={colors.neutral_white}
    borderWidth={hasBorder ? 1 : undefined}
    borderColor={colors.neutral_light}
  >
    {children}
  </Box>
);
