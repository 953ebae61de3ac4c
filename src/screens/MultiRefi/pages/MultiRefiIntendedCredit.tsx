import { useEffect } from 'react';

import { multiRefiEvents } from '@/analytics/funnels/multiRefi';
import { FormStep } from '@/components/forms/FormStep';
import { Box, Typography } from '@/design-system';

import { loanAmountField } from '../loanAmountField';
import { useMaxLoanAmount } from '../questions/useMaxLoanAmount';
import { useSimulate } from '../questions/useSimulate';

/** Asks for the amount, and then starts the simulation. */
export const MultiRefiIntendedCredit = () => {
  const most = useMaxLoanAmount();
  const { simulate, loader } = useSimulate();
  useEffect(() => multiRefiEvents.visualizouTelaDeValorSimulado(), []);

  return (
    <Box flex={1}>
      <FormStep
        headerTitle="Simular empréstimo"
        step={4}
        totalSteps={4}
        title="Vamos falar de valores"
        subtitle="Você pode conseguir até 90% do valor do seu veículo na Fipe."
        fixedButton
        buttonTitle="Simular"
        fields={[
          { _type: 'custom', name: 'caption', Component: Caption },
          {
            _type: 'inputEdit',
            variant: 'secondary',
            textStyle: { type: 'h2' },
            'aria-label': 'Valor da simulação',
            ...loanAmountField(most),
          },
        ]}
        onNext={simulate}
      />
      {loader}
    </Box>
  );
};

const Caption = () => (
  <Typography type="caption" color="neutral_dark">
    Valor da simulação
  </Typography>
);
