import { useEffect, useState } from 'react';
import { useWatch } from 'react-hook-form';

import { sendEvent } from '@/analytics/analytics';
import { SearchZipCode } from '@/components/forms/addressHelp';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { SharingConsent, sharingText } from '@/components/terms/SharingConsent';
import { useFipeByLicensePlate } from '@/hooks/fipe/useFipe';
import { MMKVAutoFillKeys } from '@/platform/autofill/keys';
import { defaultDropDownItem } from '@/utils/dropdownItem';

import type { MultiRefiFormValues } from '../form';
import { cpfField, emailField, postalCodeField } from '../questions/fields';
import { useMultiRefiNavigation } from '../routes';

/** Asks for the person's data, and for the purpose of the loan. */
export const MultiRefiPersonalInfo = () => {
  const navigation = useMultiRefiNavigation();
  const [hasAgreed, setAgreed] = useState(false);
  const { street, city, state } = useWatch<MultiRefiFormValues, 'user.addressInfo'>({ name: 'user.addressInfo' }) ?? {};
  // The questions about the vehicle depend on this, but they come two pages later. So it loads now.
  useFipeByLicensePlate();
  useEffect(() => sendEvent('EMPRESTIMO_VISUALIZOU_TELA_DE_DADOS_PESSOAIS'), []);

  const fields: RowOf<MultiRefiFormValues>[] = [
    { ...cpfField, label: 'Qual é seu CPF?' },
    { ...emailField, label: 'Qual é seu e-mail?' },
    {
      ...postalCodeField,
      label: 'Qual é o CEP?',
      // The lenders get the whole address, so the person sees it.
      ...(city && state && { disclaimer: `${street ? `${street}, ` : ''}${city} / ${state}` }),
      below: <SearchZipCode partner="MultiCrédito" />,
    },
    reason,
  ];
  return (
    <FormStep
      headerTitle="Simular empréstimo"
      step={1}
      totalSteps={4}
      title="Vamos começar!"
      fields={fields}
      isButtonDisabled={!hasAgreed}
      onNext={() => navigation.navigate('MultiRefiProfessionalInfo')}
    >
      <SharingConsent
        text={sharingText('simulação de crédito com veículo em garantia')}
        hasAgreed={hasAgreed}
        onToggle={() => setAgreed(!hasAgreed)}
      />
    </FormStep>
  );
};

const REASONS = {
  DEBTS_PAYMENT: 'Pagamento de dívidas',
  DEBTS_REFINANCING: 'Refinanciamento de dívidas',
  GOODS_ACQUISITION: 'Aquisição de Bens',
  INVESTMENT_IN_OWN_BUSINESS: 'Investimento',
  OTHERS: 'Outros',
  REAL_ESTATE_RENOVATION: 'Reforma de casa',
};

const reason: RowOf<MultiRefiFormValues> = {
  _type: 'dropdown',
  name: 'reason',
  label: 'Qual é o motivo do empréstimo?',
  options: [
    ...defaultDropDownItem('Escolha uma opção'),
    ...Object.entries(REASONS).map(([value, label]) => ({ value, label })),
  ],
  required: true,
  validateMessage: 'Esse campo é obrigatório',
  MMKVKey: MMKVAutoFillKeys.loanReason,
};
