import { Box, colors, Row } from '@/design-system';

import { Shimmer } from './Shimmer';

const ROWS = [
  [40, 30],
  [35, 25],
] as const;

type LoadingShimmerProps = {
  label?: string;
  /** The height of the content that will replace it, so that nothing jumps. */
  height?: number;
};

/** A placeholder for lines of text and amounts that are still loading. */
export const LoadingShimmer = ({ label = 'Carregando', height }: LoadingShimmerProps) => (
  <Shimmer label={label} h={height} justifyContent="center">
    {ROWS.map(([left, right]) => (
      <Row key={left} justifyContent="space-between" py="4px">
        <Bar width={left} />
        <Bar width={right} />
      </Row>
    ))}
  </Shimmer>
);

const Bar = ({ width }: { width: number }) => (
  <Box w={`${width}%`} h={16} borderRadius="4px" bg={colors.neutral_light} />
);
