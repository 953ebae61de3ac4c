import type { ReactNode } from 'react';

import { Box, type BoxProps, Row } from '@/design-system';

export type SlotBarProps = BoxProps & {
  leftContent?: ReactNode;
  middleContent?: ReactNode;
  rightContent?: ReactNode;
  /** The width of the middle, as a multiple of one side's width. */
  middleShare?: number;
};

/** A bar of three slots. The middle one stays in the middle, whatever the sides contain. */
export const SlotBar = ({ leftContent, middleContent, rightContent, middleShare = 3, ...bar }: SlotBarProps) => (
  <Row alignItems="center" w="100%" {...bar}>
    <Box flex={1} alignItems="flex-start">
      {leftContent}
    </Box>
    <Box flex={middleShare} alignItems="center">
      {middleContent}
    </Box>
    <Box flex={1} alignItems="flex-end">
      {rightContent}
    </Box>
  </Row>
);
