import { Box, type BoxProps, Typography } from '@/design-system';

const widths = { big: '100%', large: '65%', medium: '50%', small: '33%' };

type FieldsetProps = BoxProps & { label?: string; size?: keyof typeof widths };

/** Groups fields under a label. `size` sets its share of the width. */
export const Fieldset = ({ label, size = 'big', children, ...box }: FieldsetProps) => (
  <Box w={widths[size] ?? widths.big} p={10} role="group" aria-label={label} {...box}>
    {label ? <Typography mb="2px">{label}</Typography> : null}
    {children}
  </Box>
);
