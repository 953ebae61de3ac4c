import { useEffect, useState } from 'react';
import { useForm, useFormContext } from 'react-hook-form';

import { MMKVAccessInterface } from '@/platform/autofill/autofill';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { markOf } from '@/platform/autofill/markOf';
import { isValid, keptFor } from '@/platform/kept';

/**
 * Everything that the person types to pay. It stays in memory while the checkout is open: a card's data never get into the
 * store or the query cache. Names, e-mail and addresses are filled in again in the next checkout.
 */
export type PaymentFormValues = {
  pix: { name: string; cpf: string };
  billet: { name: string; cpf: string };
  /** The billing address of each card. The instalment boleto uses the first one. */
  address: AddressValues[];
  card: CardValues[];
  savedCard: { cvv: string };
  vehicle: { vehicleOwnerDocument: string; userInputRenavam: string };
  user: { name: string; email: string };
};

export type AddressValues = {
  cep: string;
  address: string;
  addressNumber: string;
  addressComplement: string;
  addressNeighborhood: string;
  addressCity: string;
  addressState: string | null;
};

export type CardValues = {
  /** In groups of four, as in the field. */
  creditCardNumber: string;
  nameCreditCard: string;
  cpf: string;
  cvv: string;
  /** In the format "MM/AA". */
  expirationDate: string;
  /** The amount that the first of two cards pays, in reais. */
  value?: number;
};

const emptyAddress: AddressValues = {
  cep: '',
  address: '',
  addressNumber: '',
  addressComplement: '',
  addressNeighborhood: '',
  addressCity: '',
  addressState: null,
};

const emptyCard: CardValues = { creditCardNumber: '', nameCreditCard: '', cpf: '', cvv: '', expirationDate: '' };

const defaultValues: PaymentFormValues = {
  pix: { name: '', cpf: '' },
  billet: { name: '', cpf: '' },
  address: [emptyAddress, emptyAddress],
  card: [emptyCard, emptyCard],
  savedCard: { cvv: '' },
  vehicle: { vehicleOwnerDocument: '', userInputRenavam: '' },
  user: { name: '', email: '' },
};

export const useNewPaymentForm = () => {
  const [kept] = useState(readKept);
  const [firstValues] = useState(() => withKeptValues(kept));
  const form = useForm<PaymentFormValues>({
    defaultValues: firstValues,
    mode: 'onSubmit',
    reValidateMode: 'onSubmit',
  });
  const { subscribe, setValue, getValues } = form;
  useEffect(() => {
    const of = { ...kept?.of };
    /** The former payer's name gives way to the one with which this CPF last paid. What was typed just now stays. */
    const nameAnew = (method: Method, { name, cpf }: PaymentFormValues[Method]) => {
      const next = markOf(cpf);
      const former = of[method];
      if (!next || next === former) return;
      of[method] = next;
      const isOfFormer = former && [firstValues[method].name, nameOf(former)].includes(name);
      if (isOfFormer || !name) setValue(`${method}.name`, nameOf(next));
    };
    return subscribe({
      formState: { values: true },
      callback: ({ values }) => {
        for (const method of METHODS) nameAnew(method, values[method]);
        keepValues(getValues(), of);
      },
    });
  }, [kept, firstValues, subscribe, setValue, getValues]);
  return form;
};

/** They ask for the payer's name and CPF. */
const METHODS = ['pix', 'billet'] as const;
type Method = (typeof METHODS)[number];

/** The marks of the payers' CPFs. */
type Marks = Partial<Record<Method, string>>;

/** The name with which somebody last paid. */
const nameOf = (mark: string) => String(MMKVAccessInterface.get(MMKVAutoFillKeys.fullName, mark) ?? '');

const KEPT = 'checkout.payer';

/** The names count for this time. Whoever comes back later may pay for somebody else. */
const AN_HOUR = 3_600_000;

/** Called when an order is sent. The next one may be paid by somebody else, or with their card. */
export const forgetPayers = (values: PaymentFormValues) => {
  for (const { name, cpf } of METHODS.map((method) => values[method])) {
    if (name) MMKVAccessInterface.set(MMKVAutoFillKeys.fullName, name, markOf(cpf));
  }
  const kept = readKept();
  if (!kept) return;
  const holders = kept.holders.map(() => '');
  MMKVAccessInterface.set(KEPT, { ...kept, ...NOBODY, holders } satisfies KeptValues);
};

/** Stores no data that could be used to pay. */
const keepValues = ({ pix, billet, address, card, user }: PaymentFormValues, of: Marks) =>
  MMKVAccessInterface.set(KEPT, {
    pix: pix.name,
    billet: billet.name,
    of,
    until: keptFor(AN_HOUR).until,
    holders: card.map(({ nameCreditCard }) => nameCreditCard),
    address,
    user,
  } satisfies KeptValues);

type KeptValues = Pick<PaymentFormValues, 'address' | 'user'> &
  Record<Method, string> & {
    of: Marks;
    /** An earlier version didn't say whose the names are, and until when they count. */
    until?: number;
    holders: string[];
  };

const NOBODY = { pix: '', billet: '', of: {} as Marks };

const readKept = () => {
  const kept = MMKVAccessInterface.get(KEPT) as KeptValues | null;
  return kept && (isValid({ until: kept.until ?? 0 }) ? kept : { ...kept, ...NOBODY });
};

const withKeptValues = (kept: KeptValues | null): PaymentFormValues => {
  if (!kept) return defaultValues;
  return {
    ...defaultValues,
    pix: { ...defaultValues.pix, name: kept.pix },
    billet: { ...defaultValues.billet, name: kept.billet },
    address: kept.address,
    card: kept.holders.map((nameCreditCard) => ({ ...emptyCard, nameCreditCard })),
    user: kept.user,
  };
};

export const usePaymentForm = () => useFormContext<PaymentFormValues>();
