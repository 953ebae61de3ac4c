import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { bankFieldsOf } from '@/components/loans/proposalFields';
import { EmprestimoSimMMKVKAutofillKeys } from '@/platform/autofill/keys';

import { useSimNavigation } from '../routes';
import type { SimProposalFormValues } from '../simForm';
import { SIM_LISTS } from './lists';

/** The bank account for the money. */
export const SimBankAccountInfo = () => {
  const navigation = useSimNavigation();
  useEffect(() => sendEvent('VISUALIZOU_DADOS_BANCARIOS_SIM'), []);

  return (
    <FormStep
      step={3}
      totalSteps={4}
      title="Dados bancários para recebimento do dinheiro"
      fixedButton
      fields={fields}
      onNext={() => navigation.navigate('SimConfirmData')}
    />
  );
};

const { bank, agency, account, accountDigit } = bankFieldsOf(EmprestimoSimMMKVKAutofillKeys.proposalBankDetails);

const fields: RowOf<SimProposalFormValues>[] = [
  { ...bank, placeholder: 'Escolha uma opção', from: SIM_LISTS.banks },
  agency,
  [
    { ...account, flex: 5 },
    { ...accountDigit, label: 'Dígito', flex: 2 },
  ],
];
