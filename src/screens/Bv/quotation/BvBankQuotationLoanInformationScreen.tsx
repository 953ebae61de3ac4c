/*
 * Asks for the amount and the number of instalments, the last answers needed before the
 * simulation. Both go into the shared BV form under `credit`. The button only navigates: the
 * request itself belongs to the loading screen that follows.
 */
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { keptOnPhones } from '@/platform/autofill/keptOnPhones';
import { BvBankMMKVKAutofillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import type { BvFormValues } from '../bvForm';
import { useBvNavigation } from '../routes';
import { CardBanner } from './CardBanner';

export const BvBankQuotationLoanInformationScreen = () => {
  const navigation = useBvNavigation();
  return (
    <FormStep
      headerTitle="Simulação BV"
      step={3}
      totalSteps={4}
      title="Vamos falar de valores"
      subtitle="Você pode pedir até 90% do valor do veículo e sua proposta será analisada."
      fields={fields}
      onNext={() => navigation.navigate('BvBankQuotationLoadingResultScreen')}
    />
  );
};

/** In reais. */
const LEAST_LOAN = 500;

const keys = BvBankMMKVKAutofillKeys.loanInformation;

/**
 * The terms are stored as numbers and only shown as text: 36 is kept as 36 and reads "36x". The
 * list starts with the default item, which carries the prompt.
 */
const fields: RowOf<BvFormValues>[] = [
  { _type: 'custom', name: 'vehicle.plate', Component: CardBanner },
  {
    _type: 'input',
    name: 'credit.loanAmount',
    type: 'money',
    label: 'De quanto você precisa?',
    placeholder: 'Ex: R$ 6.500,00',
    disclaimer: 'A partir de R$ 500,00',
    required: true,
    // The field hands over reais, although the person types cents: 49999 arrives as 499.99 and is
    // refused, while 50000 arrives as 500 and just passes.
    validate: (amount: number) => amount >= LEAST_LOAN,
    validateMessage: 'Valor mínimo de R$ 500,00',
    MMKVKey: keptOnPhones(keys.loanAmount),
  },
  {
    _type: 'dropdown',
    name: 'credit.loanTerm',
    label: 'Em quantas parcelas quer pagar?',
    options: [
      ...defaultDropDownItem('Escolha a quantidade de parcelas'),
      ...[12, 24, 36, 48, 60].map((value) => ({ label: `${value}x`, value })),
    ],
    required: true,
    validateMessage: 'Por favor, selecione uma opção',
    MMKVKey: keys.loanTerm,
  },
];
