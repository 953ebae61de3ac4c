/*
 * Asks the first questions of the SIM proposal and then opens the identity document step. The
 * shared field definitions are adapted to SIM's lists and autofill keys once, when the module
 * loads, and FormStep renders them. On mount, the screen also reports the visit and may send a
 * trial request whose answer the form doesn't use.
 */
import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import {
  equityField,
  genderField,
  maritalStatusField,
  motherNameField,
  professionField,
} from '@/components/loans/proposalFields';
import { getZodiosFeatureFlagRefi } from '@/config/remoteSwitches';
import { EmprestimoSimMMKVKAutofillKeys } from '@/platform/autofill/keys';

import { useSimNavigation } from '../routes';
import { simClient } from '../simClient';
import type { SimProposalFormValues } from '../simForm';
import { SIM_LISTS } from './lists';

/** SIM's additional questions after the simulation. */
export const SimPersonalInfo = () => {
  const navigation = useSimNavigation();
  useEffect(() => {
    sendEvent('VISUALIZOU_DADOS_PESSOAIS_SIM');
    // The catch keeps a failed trial from becoming an unhandled rejection, so the person notices
    // nothing of it.
    if (getZodiosFeatureFlagRefi()) simClient.tryCheckedList().catch(() => undefined);
  }, []);

  return (
    <FormStep
      step={1}
      totalSteps={4}
      title="Queremos saber um pouco mais sobre você"
      subtitle="Confira e preencha suas informações pessoais."
      fields={fields}
      onNext={() => navigation.navigate('SimDocumentInfo')}
    />
  );
};

const keys = EmprestimoSimMMKVKAutofillKeys.proposalPersonalInformation;

/**
 * Each override stands after its spread, because the later property wins.
 */
const fields: RowOf<SimProposalFormValues>[] = [
  { ...motherNameField, placeholder: 'Ex: Lina Beatriz Corvale' },
  { ...genderField, label: 'Qual é seu gênero?' },
  { ...maritalStatusField, from: SIM_LISTS.maritalStatus, MMKVKey: keys.maritalStatus },
  { ...professionField, from: SIM_LISTS.professions, MMKVKey: keys.profession },
  equityField,
];
