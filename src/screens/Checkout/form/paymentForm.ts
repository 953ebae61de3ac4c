import { useForm, useFormContext } from 'react-hook-form';

/**
 * What the person types to pay. It lives in memory, as long as the checkout is open: neither the store nor the query cache
 * ever holds a card.
 */
export type PaymentFormValues = {
  pix: { name: string; cpf: string };
  billet: { name: string; cpf: string };
  /** The charge address of each card; the first one also serves the instalment boleto. */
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
  /** In groups of four, as it stands in the field. */
  creditCardNumber: string;
  nameCreditCard: string;
  cpf: string;
  cvv: string;
  /** "MM/AA" */
  expirationDate: string;
  /** What the first of two cards pays, in reais. */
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

export const useNewPaymentForm = () =>
  useForm<PaymentFormValues>({ defaultValues, mode: 'onSubmit', reValidateMode: 'onSubmit' });

export const usePaymentForm = () => useFormContext<PaymentFormValues>();
