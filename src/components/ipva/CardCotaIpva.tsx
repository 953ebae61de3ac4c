import type { Debit } from '@/api/debits/debits';
import { ArrowBadge } from '@/components/cards/ArrowBadge';
import { Box, colors, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useIpvaStateConfig } from '@/hooks/ipva/useIpvaStateConfig';
import { usePayIpva } from '@/hooks/ipva/usePayIpva';
import { getDescriptionDetail } from '@/utils/offers';

import { DueDate, Price } from './IpvaCardPieces';

type CardCotaIpvaProps = {
  debit: Debit;
  /** Its position in a list. The state may have one text for the first discount, and another for the rest. */
  index?: number;
  /** Narrow enough to fit beside others. */
  small?: boolean;
};

/** One part of the IPVA with its discount. A press opens the payment. */
export const CardCotaIpva = ({ debit, index = 0, small = false }: CardCotaIpvaProps) => {
  const { description, amount, discountPercentage, descriptionDetail } = debit;
  const config = useIpvaStateConfig();
  const pay = usePayIpva();

  return (
    <TouchArea onPress={() => pay(debit)} style={{ width: small ? 218 : '100%' }}>
      <Box
        minHeight={152}
        p="16px"
        justifyContent="space-between"
        borderWidth={1}
        borderColor={colors.neutral_lightest}
        borderRadius="8px"
        bg={colors.neutral_white}
      >
        <Typography type="caption" weight={700} numberOfLines={1}>
          {description}
        </Typography>
        <Row alignItems="center" justifyContent="space-between">
          <Box w="70%">
            <Price
              amount={amount}
              discountPercentage={discountPercentage}
              note={discountPercentage ? getDescriptionDetail(descriptionDetail, index, config) : undefined}
            />
          </Box>
          <ArrowBadge />
        </Row>
        <DueDate debit={debit} kind="CARROUSEL" />
      </Box>
    </TouchArea>
  );
};
