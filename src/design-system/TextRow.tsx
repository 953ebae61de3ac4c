import { Box, type BoxProps } from './Box';
import { useHasLittleRoom } from './useAppWidth';

/** Texts side by side. If large texts leave no room for that, they stand below each other. */
export const TextRow = ({ alignItems, ...box }: BoxProps) =>
  useHasLittleRoom() ? <Box {...box} /> : <Box flexDirection="row" alignItems={alignItems} {...box} />;
