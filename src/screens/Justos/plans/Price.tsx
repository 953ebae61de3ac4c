import { Box, colors, Typography } from '@/design-system';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { numberToReal } from '@/utils/money';

type PriceProps = {
  /** In reais per month. */
  price: number;
  /** The circle's diameter. With large texts, it is wider. */
  size: number;
  bg?: string;
  /** False inside a link, so that Android reads the price as a part of it. */
  accessible?: boolean;
};

export const Price = ({ price, size, bg = colors.partner_justos, accessible = true }: PriceProps) => (
  <Box
    alignItems="center"
    justifyContent="center"
    minWidth={size}
    minHeight={size}
    p={useHasLittleRoom() ? '16px' : '4px'}
    borderRadius={size}
    bg={bg}
    style={{ alignSelf: 'flex-start' }}
    accessible={accessible}
    aria-label={`R$ ${formatPrice(price)} mensais`}
  >
    <Typography type="caption" color="neutral_white">
      R$
    </Typography>
    <Typography type="button" color="neutral_white">
      {formatPrice(price)}
    </Typography>
    <Typography type="caption" color="neutral_white">
      mensais
    </Typography>
  </Box>
);

const formatPrice = (price: number) => numberToReal(price).replace('R$ ', '');
