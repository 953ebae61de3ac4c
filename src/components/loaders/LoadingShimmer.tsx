import { Box, colors, Row } from '@/design-system';

import { Shimmer } from './Shimmer';

/** The widths of the two bars in every other row, in percent. */
const WIDTHS = [
  [40, 30],
  [35, 25],
] as const;

export const ROW_HEIGHT = 24;

type LoadingShimmerProps = {
  label?: string;
  /** The height of the content that will replace it, so that nothing jumps. */
  height?: number;
  rows?: number;
};

/** A placeholder for lines of text and amounts that are still loading. */
export const LoadingShimmer = ({ label = 'Carregando', height, rows = 2 }: LoadingShimmerProps) => (
  <Shimmer label={label} h={height} justifyContent="center">
    {Array.from({ length: rows }, (_, row) => (
      <Row key={row} justifyContent="space-between" alignItems="center" h={ROW_HEIGHT}>
        {WIDTHS[row % 2]!.map((width) => (
          <Bar key={width} width={width} />
        ))}
      </Row>
    ))}
  </Shimmer>
);

const Bar = ({ width }: { width: number }) => (
  <Box w={`${width}%`} h={16} borderRadius="4px" bg={colors.neutral_light} />
);
