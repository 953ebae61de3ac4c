/*
 * Turns a debit or a route's params into the label and value pairs of the details page. Both ways
 * first bring dates and amounts into display text and then meet in one function, which fixes the
 * labels and their order and drops the empty ones. Their units differ: a debit's amount is in
 * cents, a route's is in reais.
 */
import type { Debit } from '@/api/debits/debits';
import type { InfractionDetailsParams } from '@/navigation/routes';
import { dateTimeFormatter } from '@/utils/dates';
import { formatCurrency, numberToReal } from '@/utils/money';

type Infraction = Omit<InfractionDetailsParams, 'isDebit' | 'type' | 'score' | 'description'> & { aitLabel?: string };

/** The details in lines. A line without a value isn't shown. */
const toRows = (infraction: Infraction) => {
  const { dateTime, plate, city, address, org, status, aitLabel, ait, amount, dueDate } = infraction;
  // The label for ait can come from the debit; an empty one falls back to "AIT".
  const rows = {
    'Data / Hora da infração': dateTime,
    'Placa do Veículo': plate,
    Cidade: city,
    Endereço: address,
    Orgão: org,
    Situação: status,
    [aitLabel || 'AIT']: ait,
    Valor: amount,
    Vencimento: dueDate,
  };
  // Drops undefined, empty text and 0 alike.
  return Object.entries(rows).filter(([, value]) => value);
};

export const rowsOfDebit = (debit: Debit, plate?: string) =>
  toRows({
    plate,
    dateTime: debit.data_hora,
    city: debit.municipio,
    address: debit.local,
    org: debit.receita,
    status: debit.status,
    ait: debit.ait,
    aitLabel: debit.aitLabel,
    amount: debit.amount && formatCurrency(debit.amount / 100),
    dueDate: debit.labelDueDate ? dateTimeFormatter(debit.labelDueDate, 'dd/MM/yyyy') : '',
  });

/**
 * A numeric text such as "130.5" is formatted like the number, but "1.234,56" isn't a number for
 * JavaScript and only gets "R$ " in front. A missing date or amount stays falsy, so its row
 * disappears.
 */
export const rowsOfParams = ({ dateTime, amount, ...rest }: InfractionDetailsParams) =>
  toRows({
    ...rest,
    dateTime: dateTime && dateTimeFormatter(dateTime, 'dd/MM/yyyy - hh:mm:ss'),
    amount: amount && amountOfParams(amount),
  });

/** An amount in reais from a route: a number such as 130.5, or the same as text. */
export const amountOfParams = (amount: number | string) =>
  Number.isNaN(Number(amount)) ? `R$ ${amount}` : numberToReal(Number(amount));
