/*
 * Asks for the borrower's address as one step of the SIM proposal and then opens the bank account
 * screen. FormStep draws the rows and calls onNext.
 */
import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormStep } from '@/components/forms/FormStep';
import type { RowOf } from '@/components/forms/PaymentFormRenderer';
import { addressFields } from '@/components/loans/proposalFields';

import { useSimNavigation } from '../routes';
import type { SimProposalFormValues } from '../simForm';

export const SimPersonalAddress = () => {
  const navigation = useSimNavigation();
  useEffect(() => sendEvent('VISUALIZOU_ENDERECO_SIM'), []);

  return <FormStep title="Seu endereço" fields={fields} onNext={() => navigation.navigate('SimBankAccountInfo')} />;
};

const { zipcode, street, number, neighborhood, city } = addressFields;

/**
 * No row asks for the state. Its value comes with the postal code's lookup.
 */
const fields: RowOf<SimProposalFormValues>[] = [zipcode, street, number, neighborhood, city];
