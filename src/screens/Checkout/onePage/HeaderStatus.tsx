import { Fragment } from 'react';

import { Box, colors, type IconName, Row, ShapeIcon, SimpleHeader } from '@/design-system';

/** The page's header with the order's progress. */
export const HeaderStatus = ({ isPaymentEnabled }: { isPaymentEnabled: boolean }) => (
  <Box bg={colors.neutral_white} pb="16px">
    <SimpleHeader title="Pagamento" />
    <Box px="12%">
      <Stepper steps={STEPS} currentStep={isPaymentEnabled ? 2 : 1} />
    </Box>
  </Box>
);

type Step = { label: string; icon: IconName };

const STEPS: Step[] = [
  { label: 'Débitos', icon: 'Multa' },
  { label: 'Pagamento', icon: 'Dinheiro' },
  { label: 'Status', icon: 'Documento' },
];

/** Steps in a row. `currentStep` starts at 1. */
const Stepper = ({ steps, currentStep }: { steps: Step[]; currentStep: number }) => (
  <Row
    alignItems="center"
    justifyContent="center"
    role="progressbar"
    aria-label={`Etapa ${currentStep} de ${steps.length}: ${steps[currentStep - 1]?.label}`}
  >
    {steps.map((step, index) => {
      const state = STATES[Math.sign(index + 1 - currentStep) as -1 | 0 | 1];
      return (
        <Fragment key={step.label}>
          {/* The line connects the icons, which are above the labels. */}
          {index > 0 && <Box flex={1} h={2} mb="24px" mx="4px" bg={state.line} />}
          <ShapeIcon {...step} borderRadius="8px" iconSize={24} {...state} />
        </Fragment>
      );
    })}
  </Row>
);

const { brand_primary, brand_primary_dark, neutral_white, neutral_lightest, neutral_light } = colors;

/** The looks of finished, current and later steps. The keys are the distance from the current step. */
const STATES = {
  [-1]: {
    background: neutral_lightest,
    iconColor: colors.neutral_darkest,
    labelColor: colors.neutral_dark,
    line: brand_primary,
  },
  0: {
    background: brand_primary_dark,
    iconColor: neutral_white,
    labelColor: colors.neutral_darkest,
    line: brand_primary,
  },
  1: {
    background: neutral_lightest,
    iconColor: neutral_light,
    labelColor: colors.neutral_dark,
    line: neutral_lightest,
  },
};
