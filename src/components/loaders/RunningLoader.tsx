import { StatusBar, StyleSheet, View } from 'react-native';

import { Moving } from '@/components/motion/Moving';
import type { Curve } from '@/components/motion/place';
import { appConfig } from '@/config/appConfig';
import { Box, colors, Icons, ProgressBar, Row, Typography } from '@/design-system';
import { ModalLayer } from '@/design-system/ModalLayer';
import { Picture } from '@/design-system/Picture';

import type { LoaderStep } from './loaderSteps';
import { useCreepingProgress, useTurns } from './loaderTimers';
import type { LoaderStage } from './useLoaderStage';

const ENDS = {
  success: { text: 'Tudo certo!', icon: 'Check', color: colors.status_success },
  error: { text: 'Ops! Algo deu errado...', icon: 'Fechar', color: colors.status_error },
} as const;

/** The direction in which the picture of each step moves away. */
const WAYS = [{ y: -16 }, { x: -16 }, { x: 16 }, { y: 16 }];

const PICTURE: Curve = [0.17, 0.86, 0.77, 1.3];
const TEXT: Curve = [0.17, 0.86, 0.4, 0.93];
const LAYER: Curve = [1, 0.59, 0.85, 1];

type RunningLoaderProps = { stage: LoaderStage; steps: LoaderStep[]; onGoBack?: () => void };

export const RunningLoader = ({ stage, steps, onGoBack }: RunningLoaderProps) => {
  const isRunning = stage === 'running';
  const { place, isChanging } = useTurns(steps.length, isRunning);
  const progress = useCreepingProgress(isRunning);
  const end = stage === 'success' || stage === 'error' ? ENDS[stage] : undefined;
  const isOut = !end && (isChanging || !isRunning);
  const isFading = stage === 'fading';
  const step = steps[place];
  const text = end?.text ?? step?.text;

  return (
    <ModalLayer transparent aria-label="Carregando" onClose={onGoBack}>
      {/* The covered page may show the phone's clock and battery in white. */}
      <StatusBar barStyle="dark-content" />
      <View style={styles.cover}>
        <Moving duration={300} easing={LAYER} from={{ opacity: 0 }} opacity={isFading ? 0 : 1} style={styles.column}>
          <Moving duration={350} delay={220} easing={LAYER} from={{ opacity: 0 }} opacity={isFading ? 0 : 1}>
            <View style={[styles.circle, { backgroundColor: colors.brand_primary }]}>
              <Picture source={{ uri: `${appConfig.cdnUrl}img/sparkles.png` }} style={styles.sparkles} />
              {step && (
                <Moving
                  duration={200}
                  easing={PICTURE}
                  {...((isOut || end) && { opacity: 0, ...WAYS[place % WAYS.length] })}
                  style={styles.inCircle}
                >
                  <Picture source={{ uri: step.image }} style={step.extraStyle} />
                </Moving>
              )}
              {end && (
                <Moving
                  duration={300}
                  easing={TEXT}
                  from={{ opacity: 0 }}
                  style={[styles.circle, styles.inCircle, { backgroundColor: end.color }]}
                >
                  <Moving duration={300} easing={TEXT} from={{ y: 8 }}>
                    <Icons icon={end.icon} fill={colors.neutral_white} width={72} height={72} />
                  </Moving>
                </Moving>
              )}
            </View>
          </Moving>
          <Box minHeight={80} mt="16px" mb="32px" px="24px" aria-live="polite">
            <Moving duration={100} delay={isOut ? 165 : 0} easing={TEXT} {...(isOut && { opacity: 0, y: -8 })}>
              <Typography type="subtitle1" color="neutral_dark" align="center">
                {text}
              </Typography>
            </Moving>
          </Box>
          <ProgressBar
            step={end ? 100 : progress}
            totalSteps={100}
            width={80}
            animatedColor={end?.color ?? colors.brand_primary_light}
          />
        </Moving>
        <BottomLoaderInfo />
      </View>
    </ModalLayer>
  );
};

const BottomLoaderInfo = () => (
  <Row position="absolute" bottom={40} alignItems="center">
    <Icons icon="Escudo" fill={colors.neutral_dark} />
    <Typography type="caption" color="neutral_dark" ml="8px">
      Você pode confiar no Tarvio
    </Typography>
  </Row>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.neutral_white,
  },
  column: { alignItems: 'center' },
  circle: { width: 104, height: 104, borderRadius: 54, alignItems: 'center', justifyContent: 'center' },
  inCircle: { position: 'absolute' },
  sparkles: { position: 'absolute', width: 86, height: 87 },
});
