import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { QuotationDetails } from '@/components/loans/QuotationDetails';

import { useSimForm } from '../simForm';

/** All figures of the chosen offer. */
export const SimPickedQuotationDetailOnDepthScreen = () => {
  const details = useSimForm().getValues('proposalDetails');
  useEffect(() => sendEvent('VISUALIZOU_CONDICOES_COMERCIAIS_SIM'), []);
  return (
    <ServicesLayout headerTitle="Detalhes da proposta">
      <QuotationDetails partner="SIM" details={details} />
    </ServicesLayout>
  );
};
