import { useState } from 'react';

import {
  Avatar,
  Box,
  Button,
  CheckBox,
  colors,
  Fallback,
  IconCard,
  Logo,
  Particles,
  ProgressBar,
  Row,
  Tooltip,
  Typography,
} from '@/design-system';
import { CDN_URL } from '@/platform/cdnUrl';

import { Sample } from './Section';

const STEPS = 5;
const PICTURES = `${CDN_URL}img/`;

export const Pieces = () => {
  const [step, setStep] = useState(2);
  const [isHinting, setHinting] = useState(false);
  const [tooltip, setTooltip] = useState<'top' | 'bottom'>();

  return (
    <>
      <Sample title="Avatar">
        <Row alignItems="center" flexWrap="wrap" style={{ gap: 16 }}>
          {(['xs', 'sm', 'md', 'lg'] as const).map((size) => (
            <Avatar key={size} size={size} user="Maria" hasNotification />
          ))}
          <Avatar size="md" user="João" variant="secondary" />
          <Avatar size="md" pictureUrl={`${PICTURES}ipva.png`} />
        </Row>
      </Sample>
      <Sample title="Logo">
        <Row alignItems="center" flexWrap="wrap" style={{ gap: 16 }}>
          <Logo size="small" />
          <Logo size="medium" />
          <Logo size="small" short />
          <Logo short />
        </Row>
      </Sample>
      <Sample title="ProgressBar">
        <ProgressBar step={step} totalSteps={STEPS} withLabel />
        <ProgressBar step={step} totalSteps={STEPS} progressColor={colors.status_success} disableAnimation />
        <Button outlined text="Próxima etapa" onPress={() => setStep((step % STEPS) + 1)} />
      </Sample>
      <Sample title="Tooltip">
        {(['top', 'bottom'] as const).map((placement) => (
          <Tooltip
            key={placement}
            isVisible={tooltip === placement}
            placement={placement}
            backgroundColor="transparent"
            contentStyle={{ backgroundColor: colors.neutral_dark, borderRadius: 8 }}
            onClose={() => setTooltip(undefined)}
            content={
              <Typography type="caption" color="neutral_white">
                Aqui ficam os débitos do veículo.
              </Typography>
            }
          >
            <Button outlined text={`Dica, ${placement}`} onPress={() => setTooltip(placement)} />
          </Tooltip>
        ))}
        <Tooltip
          isPassing
          isVisible={isHinting}
          contentStyle={{ backgroundColor: colors.brand_secondary }}
          content={<Typography type="body2">A tela continua livre.</Typography>}
        >
          <Button outlined text="Dica que não prende a tela" onPress={() => setHinting(!isHinting)} />
        </Tooltip>
      </Sample>
      <Sample title="IconCard, Particles">
        <Row justifyContent="space-between">
          <IconCard icon={`${PICTURES}ipva.png`} text="Pague em até doze vezes" />
          <Particles />
        </Row>
      </Sample>
      <Sample title="Fallback">
        <Box borderWidth={1} borderColor={colors.neutral_light} py="24px">
          <Fallback
            text={{
              overline: 'CNH',
              title: 'Documento indisponível',
              body: 'Tente de novo em alguns minutos.',
              align: 'center',
            }}
            image={`${PICTURES}FallbackCNH1.png`}
            button={{ text: 'Tentar de novo', enabled: true }}
            tryLaterButton={{ text: 'Deixar para depois', enabled: true }}
            checkbox={{ component: <CheckBox isChecked />, text: 'Avisar quando voltar' }}
          />
        </Box>
      </Sample>
    </>
  );
};
