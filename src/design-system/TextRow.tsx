import { Box, type BoxProps } from './Box';
import { useHasLittleRoom } from './useAppWidth';

/** Texts that stand beside each other, and below each other where large ones leave no room for that. */
export const TextRow = ({ alignItems, ...box }: BoxProps) =>
  useHasLittleRoom() ? <Box {...box} /> : <Box flexDirection="row" alignItems={alignItems} {...box} />;
