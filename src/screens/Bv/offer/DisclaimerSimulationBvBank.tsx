import { Disclaimer } from '@/design-system';

export const DisclaimerSimulationBvBank = () => (
  <Disclaimer color="INFO" text="A simulação escolhida passará por uma análise e os valores podem sofrer alterações." />
);
