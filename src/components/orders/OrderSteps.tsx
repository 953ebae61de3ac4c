import type { ComponentProps } from 'react';

import type { OrderTimelineStep } from '@/api/orders/order';
import { Moving } from '@/components/motion/Moving';
import { useBeat } from '@/components/motion/useBeat';
import { Box, type ColorName, colors, Disclaimer, Icons, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

type OrderStepsProps = {
  timeline?: OrderTimelineStep[];
  /** Opens the explanation of a step. */
  onExplain?: () => void;
  /** Opens the solution for a blocked order. */
  onSolve?: () => void;
};

const NO_STEPS: OrderTimelineStep[] = [];

/** The steps of an order, with its progress and the reason if it is blocked. */
export const OrderSteps = ({ timeline = NO_STEPS, onExplain, onSolve }: OrderStepsProps) => {
  const notice = timeline.findLast(({ disclaimer }) => disclaimer)?.disclaimer;
  const help = timeline.find(({ status }) => status === 'IN_PROGRESS')?.helpLink?.disclaimer;

  return (
    <Box>
      <Box role="list">
        {timeline.map((step, place) => (
          <Box key={step.index} role="listitem">
            {place > 0 && <Connector />}
            <Step step={step} explain={onExplain} />
          </Box>
        ))}
      </Box>
      {notice ? (
        <Box mt="24px">
          <Disclaimer color="INFO" type="secondary" noIcon text={notice} />
        </Box>
      ) : null}
      {help && (
        <Box mt="24px">
          <Disclaimer
            color={(help.type as ComponentProps<typeof Disclaimer>['color']) ?? 'INFO'}
            type="secondary"
            noIcon
            text={help.message}
            hasLink={Boolean(help.hasLink && onSolve)}
            linkText="Como resolver"
            onLinkPress={onSolve}
          />
        </Box>
      )}
    </Box>
  );
};

const Step = ({ step: { title, status, helpLink }, explain }: { step: OrderTimelineStep; explain?: () => void }) => (
  <Row alignItems="center" minHeight={28}>
    <Row accessible flex={1} alignItems="center">
      <Box w={MARKER_ROOM} alignItems="flex-end">
        <StepMarker status={status} />
      </Box>
      <Typography
        type="body2"
        ml="16px"
        flex={1}
        color={status === 'NOT_STARTED' ? 'neutral_dark' : 'neutral_darkest'}
        weight={status === 'IN_PROGRESS' ? 700 : 400}
      >
        {title}
      </Typography>
    </Row>
    {helpLink && explain && (
      <TouchArea role="link" aria-label={`Entenda: ${title}`} onPress={explain} reach={12}>
        <Icons icon="Ajuda" width={20} height={20} fill={colors.brand_primary_darkest} />
      </TouchArea>
    )}
  </Row>
);

/** The markers stand above each other, whatever else a step shows. */
const MARKER_ROOM = 32;

const Connector = () => (
  <Box w={MARKER_ROOM} alignItems="flex-end" style={{ gap: 2 }} py="2px">
    {[1, 2, 3].map((dot) => (
      <StepMarker key={dot} />
    ))}
  </Box>
);

const MARKERS: Record<OrderTimelineStep['status'] | 'NONE', { color: ColorName; size: number; label?: string }> = {
  DONE: { color: 'status_success', size: 8, label: 'Concluído' },
  NOT_STARTED: { color: 'neutral_light', size: 8, label: 'Ainda não começou' },
  IN_PROGRESS: { color: 'brand_primary', size: 4, label: 'Em andamento' },
  ERROR: { color: 'status_error', size: 8, label: 'Com problema' },
  NONE: { color: 'neutral_light', size: 4 },
};

/** The square of a step. Without a status, it is one of the dots between two steps. */
export const StepMarker = ({ status }: { status?: OrderTimelineStep['status'] }) => {
  const { color, size, label } = MARKERS[status ?? 'NONE'] ?? MARKERS.NOT_STARTED;
  return (
    <Box
      w={8}
      h={size === 8 ? 8 : 4}
      alignItems="center"
      justifyContent="center"
      // The step says it with its title.
      accessible={false}
      role={label ? 'img' : undefined}
      aria-label={label}
    >
      <Box w={size} h={size} borderRadius={8} bg={colors[color]} />
      {status === 'IN_PROGRESS' && <Halo />}
    </Box>
  );
};

const BEAT = 1000;

const Halo = () => {
  const isLit = useBeat(BEAT);
  return (
    <Box position="absolute" top={-2} left={0}>
      <Moving duration={BEAT} opacity={isLit ? 0.75 : 0}>
        <Box w={8} h={8} borderRadius={24} bg={colors.brand_primary} />
      </Moving>
    </Box>
  );
};
