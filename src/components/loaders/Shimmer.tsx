import { Moving } from '@/components/motion/Moving';
import { useBeat } from '@/components/motion/useBeat';
import { Box, type BoxProps } from '@/design-system';

const BEAT = 700;

/** Bars that stand for what is still on its way, and pulse. */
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
