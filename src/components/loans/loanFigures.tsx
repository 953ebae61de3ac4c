import type { ReactNode } from 'react';

import type { Partner } from '@/api/loans/refi';
import { Box, type IconName, Icons, Link, Row, type TypographyProps, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { currencyIntl, numberToReal } from '@/utils/money';

/** Each lender's mark. */
export const mapPartnerToLogo = {
  BV: 'BvBank',
  CREDITAS: 'CreditasLogoFilled',
  SIM: 'EmprestimoSimLogo',
} as const satisfies Record<Partner, IconName>;

/** As people know them. */
export const lenderNames: Record<Partner, string> = { CREDITAS: 'Creditas', BV: 'Banco BV', SIM: 'Empréstimo SIM' };

/** A rate in percent as people read it: "1,99% a.m.". */
export const formatRate = (percent: number, period: 'a.m.' | 'a.a.' = 'a.m.') =>
  `${percent.toFixed(2).replace('.', ',')}% ${period}`;

type Terms = { loanTerm?: number; installmentAmount?: number };

/** As the lender says, or as the instalments add up. */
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

/** Whose offer it is, with a way to learn who that is. */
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
  /** Percent. */
  monthlyInterestRate?: number;
  icon?: IconName;
};

/** So many instalments of so much. */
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

/** What the person gets, beside its lender's mark. */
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

/** What the person gets, and what they pay back in all, as far as it is known. */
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

/** The instalments, and what they come to. */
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

/** One figure under its name. */
export const Figure = ({ label, text, isStrong }: { label: string; text: string; isStrong?: boolean }) => (
  <Box>
    <Typography type="caption" color="neutral_dark">
      {label}
    </Typography>
    <Typography weight={isStrong ? 700 : undefined}>{text}</Typography>
  </Box>
);
