import { Box, ProgressBar, Typography } from '@/design-system';
import { color } from '@/design-system/legacyPalette';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';

type OnboardingStepProgressProps = { stepNumber: number; stepTotal: number };

/** An experiment hides this progress bar. */
export const OnboardingStepProgress = ({ stepNumber, stepTotal }: OnboardingStepProgressProps) =>
  useTestABConfig().onboardingProgressBar ? null : (
    <Box mb="24px">
      <ProgressBar
        step={stepNumber}
        totalSteps={stepTotal}
        progressColor={color.primary}
        aria-label="Progresso do cadastro"
      />
      <Typography type="body2" weight={700} align="right" mt="8px" opacity={0.7}>
        {`Etapa ${stepNumber} de ${stepTotal}`}
      </Typography>
    </Box>
  );
