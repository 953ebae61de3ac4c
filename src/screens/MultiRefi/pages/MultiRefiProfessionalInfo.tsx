import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { BvBankMMKVKAutofillKeys, MMKVAutoFillKeys } from '@/platform/autofill/keys';

import type { MultiRefiFormValues } from '../form';
import { dateOfBirthField, incomeField, nameField, PROFESSIONAL_STATUSES } from '../questions/fields';
import { HowToFillIncomeDrawer } from '../questions/HowToFillIncomeDrawer';
import { useIsInPriceTable } from '../questions/useIsInPriceTable';
import { useMultiRefiNavigation } from '../routes';

/** Asks for the person's income and work. */
export const MultiRefiProfessionalInfo = () => {
  const navigation = useMultiRefiNavigation();
  const isInPriceTable = useIsInPriceTable();
  useEffect(() => sendEvent('EMPRESTIMO_VISUALIZOU_TELA_RENDA_E_PROFISSAO'), []);

  const goOn = async () => {
    const next = (await isInPriceTable()) ? 'MultiRefiFipeMolicar' : 'MultiRefiVehicleInfo';
    if (navigation.isFocused()) navigation.navigate(next);
  };

  return (
    <FormStep
      headerTitle="Simular empréstimo"
      step={2}
      totalSteps={4}
      title="Conte mais sobre você"
      subtitle="Confira e preencha suas informações pessoais."
      fixedButton
      fields={fields}
      onNext={goOn}
    >
      <HowToFillIncomeDrawer />
    </FormStep>
  );
};

const keys = BvBankMMKVKAutofillKeys.proposalPersonalInformation;

const fields: RowOf<MultiRefiFormValues>[] = [
  { ...nameField, label: 'Qual seu nome completo?', MMKVKey: keys.name },
  { ...dateOfBirthField, label: 'Qual é sua data de nascimento?', MMKVKey: keys.birthDate },
  {
    _type: 'servedSelect',
    name: 'user.professionalStatus',
    label: 'Qual é sua situação profissional?',
    placeholder: 'Escolha uma opção',
    from: PROFESSIONAL_STATUSES,
    isShort: true,
    required: true,
    validateMessage: 'Esse campo é obrigatório',
    MMKVKey: MMKVAutoFillKeys.professionalSituationDropdown,
  },
  {
    ...incomeField(1200, MMKVAutoFillKeys.monthlyIncome),
    label: 'Qual sua renda mensal?',
    placeholder: 'Ex: R$ 3.000,00',
  },
];
