import { StyleSheet } from 'react-native';

import { Box, colors, Row, theme, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useAppWidth } from '@/design-system/useAppWidth';
import { reportError } from '@/platform/crashReporter';

import type { StepProps } from './tour';

type TourTipProps = Omit<StepProps, 'current'> & {
  title?: string;
  description?: string;
  /** These run after the button's own action on the tour. */
  handleNext?: () => void;
  handlePrev?: () => void;
  handleStop?: () => void;
  finishButtonText?: string;
};

/** The card of a step, with buttons for the next step, the previous step and the end. */
export const TourTip = ({
  title,
  description,
  isFirst,
  isLast,
  next,
  previous,
  stop,
  handleNext,
  handlePrev,
  handleStop,
  finishButtonText = 'Finalizar',
}: TourTipProps) => {
  const leave = { run: stop, after: handleStop };
  const buttons = [
    !isLast && { text: 'Sair', ...leave },
    !isFirst && { text: 'Anterior', run: previous, after: handlePrev },
    !isLast && { text: isFirst ? 'Me conte mais' : 'Próximo', run: next, after: handleNext },
    isLast && { text: finishButtonText, ...leave },
  ].filter((button) => button !== false);

  return (
    <Box
      bg={colors.brand_primary_darkest}
      borderRadius={theme.radius.border_radius_xs}
      maxWidth={useAppWidth() - 30}
      px="16px"
      pt="16px"
      pb="4px"
    >
      <Typography weight={700} color="neutral_white" align="center">
        {title}
      </Typography>
      <Typography color="neutral_white" align="center">
        {description}
      </Typography>
      <Row justifyContent="space-between" flexWrap="wrap">
        {buttons.map(({ text, run, after }) => (
          <TouchArea
            key={text}
            style={styles.button}
            onPress={() => {
              // The tour has already returned to the previous step by itself.
              Promise.resolve(run()).catch((error) => reportError('Erro ao mudar o passo do tour', error));
              after?.();
            }}
          >
            <Typography type="button" color="brand_secondary">
              {text}
            </Typography>
          </TouchArea>
        ))}
      </Row>
    </Box>
  );
};

const styles = StyleSheet.create({ button: { minHeight: 44, justifyContent: 'center' } });
