import type { ReactNode } from 'react';

import type { Partner } from '@/api/loans/refi';
import { Box, type IconName, Icons, Link, Row, type TypographyProps, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { currencyIntl, numberToReal } from '@/utils/money';

/** Each lender's logo. */
export const mapPartnerToLogo = {
  BV: 'BvBank',
  CREDITAS: 'CreditasLogoFilled',
  SIM: 'EmprestimoSimLogo',
} as const satisfies Record<Partner, IconName>;

/** The lenders' names as people know them. */
export const lenderNames: Record<Partner, string> = { CREDITAS: 'Creditas', BV: 'Banco BV', SIM: 'Empréstimo SIM' };

/** A rate in percent, written as "1,99% a.m.". */
export const formatRate = (percent: number, period: 'a.m.' | 'a.a.' = 'a.m.') =>
  `${percent.toFixed(2).replace('.', ',')}% ${period}`;

type Terms = { loanTerm?: number; installmentAmount?: number };

/** The lender's total. Without it, the sum of the instalments. */
type Total = { total?: number };

const totalOf = ({ total, loanTerm = 0, installmentAmount = 0 }: Terms & Total) =>
  total || loanTerm * installmentAmount;

export const TaxaDeJuros = ({ monthlyInterestRate, ...text }: TypographyProps & { monthlyInterestRate: number }) => (
  <Typography type="caption" color="neutral_dark" {...text}>
    Taxa de juros {formatRate(monthlyInterestRate)}
  </Typography>
);

/** Large amounts don't fit beside each other on a small phone. */
const WRAPS = { flexWrap: 'wrap', style: { columnGap: 16, rowGap: 8 } } as const;

type PartnerRowDetailProps = { icon: IconName; text: string; onClick?: () => void };

/** The lender of an offer, with a button that explains who that is. */
export const PartnerRowDetail = ({ icon, text, onClick }: PartnerRowDetailProps) => (
  <TextRow alignItems="center" justifyContent="space-between" {...WRAPS}>
    <Row alignItems="center" style={{ gap: 8 }}>
      <Icons icon={icon} width={32} height={32} />
      <Typography weight={700}>{text}</Typography>
    </Row>
    {onClick && <Link role="button" type="DARK" icon="Info" text="Quem é o parceiro" onPress={onClick} />}
  </TextRow>
);

type EmXVezesProps = Required<Terms> & {
  /** In percent. */
  monthlyInterestRate?: number;
  icon?: IconName;
};

/** The number of instalments and the amount of each. */
export const EmXVezesETaxaDeJuros = ({ loanTerm, installmentAmount, monthlyInterestRate, icon }: EmXVezesProps) => (
  <Row alignItems="center" justifyContent="space-between">
    <Box flexShrink={1} style={{ gap: 4 }}>
      <Typography type="body2" color="neutral_dark">
        {loanTerm} parcelas de
      </Typography>
      <Typography type="h2">{numberToReal(installmentAmount)}</Typography>
      {monthlyInterestRate ? <TaxaDeJuros monthlyInterestRate={monthlyInterestRate} /> : null}
    </Box>
    {icon && <Icons icon={icon} width={38} height={28} />}
  </Row>
);

type ValorAReceberProps = { partner: Partner; amount: number; children?: ReactNode };

/** The amount that the person gets, beside the lender's logo. */
export const ValorAReceberWithIcon = ({ partner, amount, children }: ValorAReceberProps) => (
  <Row alignItems="center" style={{ gap: 16 }}>
    {!useHasLittleRoom() && <Icons icon={mapPartnerToLogo[partner]} width={40} height={40} />}
    <Box flex={1} style={{ gap: 4 }}>
      <Typography type="caption" color="neutral_dark">
        Valor a receber
      </Typography>
      <Typography type="subtitle1">{currencyIntl.format(amount)}</Typography>
      {children}
    </Box>
  </Row>
);

/** The amount that the person gets, and the total that they pay back, if these are known. */
export const LoanTotals = ({
  label = 'Valor a receber',
  loanAmount,
  ...terms
}: Terms & Total & { label?: string; loanAmount?: number }) => (
  <TextRow justifyContent="space-between" {...WRAPS}>
    {loanAmount ? <Figure label={label} text={numberToReal(loanAmount)} isStrong /> : null}
    {totalOf(terms) ? <Figure label="Total a pagar" text={numberToReal(totalOf(terms))} /> : null}
  </TextRow>
);

/** The instalments and their total. */
export const ParcelasETotalAPagar = ({
  monthlyInterestRate,
  ...terms
}: Required<Terms> & Total & { monthlyInterestRate?: number }) => (
  <TextRow justifyContent="space-between" {...WRAPS}>
    <Box>
      <Figure label="Parcelas" text={`${terms.loanTerm}x de ${currencyIntl.format(terms.installmentAmount)}`} />
      {monthlyInterestRate ? <TaxaDeJuros monthlyInterestRate={monthlyInterestRate} /> : null}
    </Box>
    <Figure label="Total a pagar" text={numberToReal(totalOf(terms))} />
  </TextRow>
);

/** One figure below its label. */
export const Figure = ({ label, text, isStrong }: { label: string; text: string; isStrong?: boolean }) => (
  <Box>
    <Typography type="caption" color="neutral_dark">
      {label}
    </Typography>
    <Typography weight={isStrong ? 700 : undefined}>{text}</Typography>
  </Box>
);
