import type { Partner } from '@/api/loans/refi';
import type { ProposalDetails } from '@/api/loans/simulation';
import { Box, Card, Separator, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { numberToReal } from '@/utils/money';

import { Figure, formatRate, ParcelasETotalAPagar, ValorAReceberWithIcon } from './loanFigures';

type QuotationDetailsProps = { partner: Partner; details: ProposalDetails };

/** All figures of one quotation: the amount that the person gets, what they pay, the costs and the rates. */
export const QuotationDetails = ({ partner, details }: QuotationDetailsProps) => {
  const { loanAmountReleased, loanAmountReleasedPercentage, loanAmountTotal, loanTerm, loanTermAmount } = details;
  return (
    <Box style={{ gap: 24 }}>
      <Card y="16px">
        <ValorAReceberWithIcon partner={partner} amount={loanAmountReleased}>
          <Typography type="caption">{percent(loanAmountReleasedPercentage)} do valor financiado</Typography>
        </ValorAReceberWithIcon>
        <Separator />
        <Figure label="Valor total financiado" text={numberToReal(loanAmountTotal)} />
        <ParcelasETotalAPagar loanTerm={loanTerm} installmentAmount={loanTermAmount} />
      </Card>

      <Box style={{ gap: 16 }}>
        <Heading text="Custos do empréstimo" />
        {costsOf(partner, details).map(([label, amount, share]) => (
          <Line
            key={label}
            label={label}
            values={[numberToReal(amount), ...(partner === 'BV' ? [`${percent(share)} do valor`] : [])]}
          />
        ))}
      </Box>

      <Card y="16px">
        <Heading text="Taxas e Impostos" />
        <Line label="Taxa de juros" values={rates(details.monthlyInterestRate, details.yearlyInterestRate)} />
        <Line label="Imposto sobre operações financieras (IOF)" values={[numberToReal(details.iofValue)]} />
        <Line label="Taxa de juros CET" values={rates(details.cetMonthlyInterestRate, details.cetYearlyInterestRate)} />
      </Card>
    </Box>
  );
};

const costsOf = (partner: Partner, details: ProposalDetails) => {
  const costs: [label: string, amount: number, share: number][] = [
    ['Tarifa de cadastro', details.registrationServiceFeeAmount, details.registrationServiceFeePercentage],
    [
      partner === 'BV' ? 'Registro' : 'Registro do veículo (Detran)',
      details.registerFeeAmount,
      details.registerFeePercentage,
    ],
    ['Tarifa de avaliação do bem', details.tariffFeeAmount, details.tariffFeePercentage],
  ];
  const sumOf = (place: 1 | 2) => costs.reduce((sum, cost) => sum + cost[place], 0);
  return [...costs, ['Custo total do empréstimo', sumOf(1), sumOf(2)] as const];
};

const percent = (value: number) => `${value.toFixed(2).replace('.', ',')}%`;

/** The rate for a month and for a year. */
export const rates = (monthly: number, yearly: number) => [formatRate(monthly), formatRate(yearly, 'a.a.')];

const Heading = ({ text }: { text: string }) => (
  <Typography type="caption" weight={700} color="neutral_dark" role="heading">
    {text}
  </Typography>
);

/** A label with its values. The first value is the most important one. */
export const Line = ({ label, values: [first, ...others] }: { label: string; values: string[] }) => {
  const isStacked = useHasLittleRoom();
  const align = isStacked ? 'left' : 'right';
  return (
    <TextRow justifyContent="space-between" style={{ gap: isStacked ? 4 : 16 }}>
      <Typography type="caption" flex={isStacked ? undefined : 3}>
        {label}
      </Typography>
      <Box flex={isStacked ? undefined : 2} alignItems={isStacked ? 'flex-start' : 'flex-end'}>
        <Typography type="body2" weight={700} align={align}>
          {first}
        </Typography>
        {others.map((value) => (
          <Typography key={value} type="body2" align={align}>
            {value}
          </Typography>
        ))}
      </Box>
    </TextRow>
  );
};
