import { Box, type BoxProps } from './Box';

export const Row = (props: BoxProps) => <Box flexDirection="row" {...props} />;
