import { Box, colors, Typography } from '@/design-system';

type OnboardingStepProgressProps = { stepNumber: number; stepTotal: number };

export const OnboardingStepProgress = ({ stepNumber, stepTotal }: OnboardingStepProgressProps) => (
  <Box mb="24px">
    <Box
      h={4}
      borderRadius={2}
      bg={colors.neutral_light}
      role="progressbar"
      aria-label="Progresso do cadastro"
      aria-valuemax={stepTotal}
      aria-valuenow={stepNumber}
    >
      <Box h={4} borderRadius={2} bg={colors.brand_primary} w={`${(stepNumber / stepTotal) * 100}%`} />
    </Box>
    <Typography type="body2" weight={700} color="neutral_dark" align="right" mt="8px">
      {`Etapa ${stepNumber} de ${stepTotal}`}
    </Typography>
  </Box>
);
