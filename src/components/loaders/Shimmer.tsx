import { Moving } from '@/components/motion/Moving';
import { useBeat } from '@/components/motion/useBeat';
import { Box, type BoxProps } from '@/design-system';

const BEAT = 700;

/** A pulsing placeholder for content that is still loading. */
export const Shimmer = ({ label, children, ...box }: BoxProps & { label: string }) => {
  const isPale = useBeat(BEAT);
  return (
    <Box role="progressbar" aria-label={label} {...box}>
      <Moving duration={BEAT} opacity={isPale ? 0.4 : 1}>
        {children}
      </Moving>
    </Box>
  );
};
