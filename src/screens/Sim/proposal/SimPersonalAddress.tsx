import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { FormStep } from '@/components/forms/FormStep';
import { addressFields } from '@/components/loans/proposalFields';

import { useSimNavigation } from '../routes';

export const SimPersonalAddress = () => {
  const navigation = useSimNavigation();
  useEffect(() => sendEvent('VISUALIZOU_ENDERECO_SIM'), []);

  return <FormStep title="Seu endereço" fields={fields} onNext={() => navigation.navigate('SimBankAccountInfo')} />;
};

const { zipcode, street, number, neighborhood, city } = addressFields;

const fields = [zipcode, street, number, neighborhood, city];
