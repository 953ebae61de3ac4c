import { Typography, type TypographyProps } from '@/design-system';

type BlueLinkProps = TypographyProps & { text: string; onPress: () => void; disabled?: boolean; smallMargin?: boolean };

export const BlueLink = ({ text, onPress, disabled, smallMargin, ...look }: BlueLinkProps) => (
  <Typography
    role="link"
    aria-disabled={disabled}
    weight={700}
    align="center"
    color="brand_primary_darkest"
    w="100%"
    py="10px"
    mt={smallMargin ? '5px' : '22px'}
    onPress={disabled ? undefined : onPress}
    {...look}
  >
    {text}
  </Typography>
);
