import { Box } from './Box';
import { ProgressFill } from './ProgressFill';
import { colors, type Length } from './theme';
import { Typography } from './Typography';

type ProgressBarProps = {
  step: number;
  totalSteps: number;
  /** Where the bar starts when it first shows. */
  initialStep?: number;
  withLabel?: boolean;
  width?: Length;
  progressColor?: string;
  /** Wins over `progressColor`. */
  animatedColor?: string;
  disableAnimation?: boolean;
  'aria-label'?: string;
};

export const ProgressBar = ({
  step,
  totalSteps,
  initialStep = 0,
  withLabel,
  width,
  progressColor = colors.brand_primary,
  animatedColor = progressColor,
  disableAnimation,
  'aria-label': label = 'Progresso',
}: ProgressBarProps) => {
  const percentOf = (value: number) => Math.min(100, Math.max(0, (value / totalSteps) * 100));
  return (
    <Box>
      <Box
        accessible
        role="progressbar"
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={totalSteps}
        aria-valuenow={step}
        h="4px"
        w={width}
        bg={colors.neutral_light}
      >
        <ProgressFill
          from={percentOf(disableAnimation ? step : initialStep)}
          to={percentOf(step)}
          color={animatedColor}
          isMoving={!disableAnimation}
        />
      </Box>
      {withLabel && <Typography align="right">{`Etapa ${step} de ${totalSteps}`}</Typography>}
    </Box>
  );
};
