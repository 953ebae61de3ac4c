/*
 * Renders the cards that sum up a BV proposal: the loan's figures, the applicant, the address and
 * the bank account. Each card gets its part of the form or of the offer through props and only
 * formats it; nothing here writes to the form. Answers that the form holds as option values become
 * readable labels through `useServedLabel`, so the cards that need it call a hook while rendering.
 */
import { amplitudeEventRefiClicouParaVerDetalhesDaProposta } from '@/analytics/funnels/loans';
import type { ProposalDetails } from '@/api/loans/simulation';
import { EmXVezesETaxaDeJuros, Figure, LoanTotals } from '@/components/loans/loanFigures';
import { Line, rates } from '@/components/loans/QuotationDetails';
import { SummaryCard } from '@/components/loans/SummaryCard';
import { Card, Link, Separator } from '@/design-system';
import { useServedLabel } from '@/hooks/query/useServedOptions';
import { dateFormatter } from '@/utils/dates';
import { formatCpf } from '@/utils/documents';
import { typeDecoder } from '@/utils/masks/typeDecoder';
import { numberToReal } from '@/utils/money';

import type { BvFormValues } from '../bvForm';
import { BV_LISTS } from '../lists';
import { numberMonthsWorked } from './monthsWorked';

/** The data for BV, in several parts. */

type CardLoanProps = { details: ProposalDetails; onShowDetails: () => void };

/**
 * The due date goes through `asDay`: where `dateFormatter` answers '-', the text is shown as it
 * came, so a date that already reads dd/mm/yyyy isn't lost.
 */
export const CardLoanBvInformation = ({ details, onShowDetails }: CardLoanProps) => {
  const { loanTerm, loanTermAmount: installmentAmount, monthlyInterestRate, loanAmountReleased } = details;
  return (
    <Card y="16px">
      <EmXVezesETaxaDeJuros {...{ loanTerm, installmentAmount, monthlyInterestRate }} icon="BvBank" />
      <LoanTotals label="Valor do empréstimo" loanAmount={loanAmountReleased} {...{ loanTerm, installmentAmount }} />
      <Separator />
      <Line label="Vencimento da 1ª parcela" values={[asDay(details.firstExpirationDate)]} />
      <Line label="Imposto sobre operações financeiras (IOF)" values={[numberToReal(details.iofValue)]} />
      <Line label="Taxa de juros" values={rates(monthlyInterestRate, details.yearlyInterestRate)} />
      <Link
        role="button"
        type="DARK"
        icon="Documento"
        text="Ver detalhes da proposta"
        onPress={() => {
          // The event goes out before the callback, so the press is counted even if
          // `onShowDetails` throws.
          amplitudeEventRefiClicouParaVerDetalhesDaProposta({ sourceScreen: 'Tela de confirmação da proposta' });
          onShowDetails();
        }}
      />
    </Card>
  );
};

/** BV sends dates in two formats: dd/mm/yyyy, or the technical one. */
const asDay = (text: string) => (dateFormatter(text) === '-' ? text : dateFormatter(text));

export const CardBannerPersonalInfo = ({ user }: Pick<BvFormValues, 'user'>) => {
  // Each key is the visible label and also the React key, and the rows appear in this order. A
  // number of months that matches no entry by strict equality gives undefined.
  const facts = {
    'Situação profissional': useServedLabel({ from: BV_LISTS.professionalTypes }, user.professionalType),
    'Há quantos meses está nesse trabalho': numberMonthsWorked.find(({ value }) => value === user.numberMonthsWorked)
      ?.label,
    Profissão: useServedLabel({ from: BV_LISTS.professions }, user.profession),
    'Renda mensal': numberToReal(user.incomeAmount),
    Patrimônio: numberToReal(user.equityValue),
  };
  // A fact whose text is undefined or empty gets no row, so an unknown label never shows up as an
  // empty figure.
  return (
    <SummaryCard icon="Pessoa" title={user.name} lines={[`CPF ${formatCpf(user.cpf)}`]}>
      <Separator />
      {Object.entries(facts).map(([label, text]) => (text ? <Figure key={label} label={label} text={text} /> : null))}
    </SummaryCard>
  );
};

/**
 * A null complement leaves a space at the end of the first line, which `trim` removes: number 120
 * alone gives "nº 120".
 */
export const AddressCard = ({ address }: Pick<BvFormValues['user'], 'address'>) => (
  <SummaryCard
    icon="Home"
    title={address.address}
    lines={[
      `nº ${address.number} ${address.complement ?? ''}`.trim(),
      address.neighborhood,
      `${address.city} / ${address.state}`,
      `CEP ${typeDecoder('zip-code').input(address.zipcode)}`,
    ]}
  />
);

/**
 * `filter(Boolean)` drops an empty agency digit together with its hyphen: "1234" alone gives "Ag.
 * 1234", and with "5" it gives "Ag. 1234-5". The text "0" is truthy, so it stays.
 */
export const BankCard = ({ bank }: Pick<BvFormValues, 'bank'>) => (
  <SummaryCard
    icon="Banco"
    title={useServedLabel({ from: BV_LISTS.banks }, bank.bank)}
    lines={[
      `Ag. ${[bank.agency, bank.agencyDigit].filter(Boolean).join('-')}`,
      `c/c ${bank.account}-${bank.accountDigit}`,
    ]}
  />
);
