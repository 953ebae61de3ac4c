import { AttachStep } from '@/components/tour/AttachStep';
import { SpotlightTourProvider } from '@/components/tour/SpotlightTourProvider';
import { Align, Position, type SpotlightTourStep } from '@/components/tour/tour';
import { TourTip } from '@/components/tour/TourTip';
import { useSpotlightTour } from '@/components/tour/useSpotlightTour';
import { Box, Button, colors, Typography } from '@/design-system';

import { Sample } from './Section';

const GROUP = 'galeria';

const targets = ['Débitos do veículo', 'IPVA 2026', 'Total', 'Formas de pagamento'];

const steps = targets.map((title, index): SpotlightTourStep => ({
  position: index % 2 ? Position.BOTTOM : Position.TOP,
  alignTo: Align.SCREEN,
  render: (step) => <TourTip {...step} title={`Aqui fica: ${title}`} finishButtonText="Escolher débitos" />,
}));

export const Tour = () => (
  <SpotlightTourProvider>
    <Sample title="SpotlightTourProvider, AttachStep, TourTip">
      <StartButton />
      {targets.map((title, index) => (
        <AttachStep key={title} groups={[{ id: GROUP, index }]}>
          <Box p="16px" bg={colors.neutral_lightest} borderRadius="8px" minHeight={index % 2 ? 400 : 60}>
            <Typography>{title}</Typography>
          </Box>
        </AttachStep>
      ))}
    </Sample>
  </SpotlightTourProvider>
);

const StartButton = () => {
  const { start, canStart } = useSpotlightTour();
  return <Button contained text="Começar a visita" disabled={!canStart} onPress={() => void start(steps, GROUP)} />;
};
