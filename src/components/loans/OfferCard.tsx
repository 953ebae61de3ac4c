import type { Partner } from '@/api/loans/refi';
import type { LoanOffer } from '@/api/loans/simulation';
import { Box, Card, colors, Icons, Row, Separator, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';
import { numberToReal } from '@/utils/money';

import { lenderNames, LoanTotals, mapPartnerToLogo, TaxaDeJuros } from './loanFigures';

/** Creditas gives its rate as a fraction. */
export const rateInPercent = (partner: Partner, { monthlyInterestRate }: Pick<LoanOffer, 'monthlyInterestRate'>) =>
  partner === 'CREDITAS' ? monthlyInterestRate * 100 : monthlyInterestRate;

type OfferCardProps = { partner: Partner; offer: LoanOffer; onPress: () => void; hideTotals?: boolean };

/** One lender's offer, in a list of them. */
export const OfferCard = ({ partner, offer, onPress, hideTotals }: OfferCardProps) => {
  const { loanTerm, installmentAmount, loanAmount } = offer;
  const terms = `${loanTerm} parcelas de ${numberToReal(installmentAmount)}`;
  return (
    <TouchArea aria-label={`${lenderNames[partner]}: ${terms}`} onPress={onPress}>
      <Card y="16px">
        <Row alignItems="center" style={{ gap: 16 }}>
          <Icons icon={mapPartnerToLogo[partner]} width={40} height={40} />
          <Box flex={1}>
            <Typography type="caption" color="neutral_dark">
              {loanTerm} parcelas de
            </Typography>
            <Typography type="subtitle1">{numberToReal(installmentAmount)}</Typography>
          </Box>
        </Row>
        {!hideTotals && (
          <Box style={{ gap: 16 }}>
            <Separator />
            <LoanTotals {...{ loanAmount, loanTerm, installmentAmount }} />
          </Box>
        )}
        <TextRow alignItems="center" justifyContent="space-between">
          <TaxaDeJuros monthlyInterestRate={rateInPercent(partner, offer)} />
          <Row alignItems="center" style={{ gap: 8 }}>
            <Typography type="caption" color="brand_primary_darkest">
              Saiba mais
            </Typography>
            <Icons icon="SetaDireita" fill={colors.brand_primary_darkest} />
          </Row>
        </TextRow>
      </Card>
    </TouchArea>
  );
};
