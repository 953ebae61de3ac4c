import { Moving } from '@/components/motion/Moving';
import { useBeat } from '@/components/motion/useBeat';
import { Box, colors, Row } from '@/design-system';

const ROWS = [
  [40, 30],
  [35, 25],
] as const;

const BEAT = 700;

type LoadingShimmerProps = {
  label?: string;
  /** Of what will take its place, so that nothing jumps. */
  height?: number;
};

/** Stands for lines of text and amounts that are still on their way. */
export const LoadingShimmer = ({ label = 'Carregando', height }: LoadingShimmerProps) => {
  const isPale = useBeat(BEAT);
  return (
    <Box role="progressbar" aria-label={label} h={height} justifyContent="center">
      <Moving duration={BEAT} opacity={isPale ? 0.4 : 1}>
        {ROWS.map(([left, right]) => (
          <Row key={left} justifyContent="space-between" py="4px">
            <Bar width={left} />
            <Bar width={right} />
          </Row>
        ))}
      </Moving>
    </Box>
  );
};

const Bar = ({ width }: { width: number }) => (
  <Box w={`${width}%`} h={16} borderRadius="4px" bg={colors.neutral_light} />
);
