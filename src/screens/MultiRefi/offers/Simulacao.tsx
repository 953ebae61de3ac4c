import { multiRefiEvents } from '@/analytics/funnels/multiRefi';
import { InputEdit } from '@/components/forms/InputEdit';
import { Box, Typography } from '@/design-system';

import { loanAmountField } from '../loanAmountField';

type SimulacaoProps = { maxLoanAmount: number; onLeave: () => void };

/** The amount of the offers. The person can change it. */
export const Simulacao = ({ maxLoanAmount, onLeave }: SimulacaoProps) => (
  <Box>
    <Typography type="subtitle2" role="heading">
      Simulação
    </Typography>
    <InputEdit
      {...loanAmountField(maxLoanAmount)}
      aria-label="Valor da simulação"
      onFocus={multiRefiEvents.clicouAlterarValorNaTelaDaCalculadora}
      onBlur={onLeave}
    />
  </Box>
);
