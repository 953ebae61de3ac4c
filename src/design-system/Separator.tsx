import { Box } from './Box';
import { type ColorName, colors, type Length } from './theme';

type SeparatorProps = { height?: Length; color?: ColorName; width?: Length };

export const Separator = ({ height = '1px', color = 'neutral_lightest', width = '100%' }: SeparatorProps) => (
  <Box h={height} w={width} bg={colors[color]} />
);
