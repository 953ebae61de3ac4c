import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Box } from './Box';
import { Button } from './Button';
import { Picture } from './Picture';
import { Row } from './Row';
import { colors } from './theme';
import { Typography, type TypographyProps } from './Typography';
import { useTextHeight } from './useAppWidth';
import { useFittingBreaks } from './useFittingBreaks';

type FallbackButton = { text?: string; enabled?: boolean; onPress?: () => void };

type FallbackProps = {
  text: { overline?: string; title: string; body: string; align?: TypographyProps['align'] };
  /** The picture's address. */
  image?: string;
  button?: FallbackButton;
  tryLaterButton?: FallbackButton;
  field?: { title: string; component: ReactNode };
  checkbox?: { component: ReactNode; text: string };
  bg?: string;
};

/** A full-screen message: a picture and a few words explain why there is nothing else to show. */
export const Fallback = ({
  text,
  image,
  button,
  tryLaterButton,
  field,
  checkbox,
  bg = colors.neutral_white,
}: FallbackProps) => {
  const fit = useFittingBreaks();
  // The button must be visible on short screens too.
  const isShort = useTextHeight() < 640;
  return (
    <ScrollView style={{ backgroundColor: bg }} contentContainerStyle={[styles.page, isShort && styles.shortPage]}>
      {text.overline ? (
        <Typography type="subtitle2" color="neutral_dark" mb="16px">
          {text.overline}
        </Typography>
      ) : null}
      {image ? (
        <Picture source={{ uri: image }} resizeMode="contain" style={isShort ? styles.smallPicture : styles.picture} />
      ) : null}
      <Typography
        type="subtitle1"
        role="heading"
        color="neutral_dark"
        align={text.align}
        mt="12px"
        mb={isShort ? '16px' : '24px'}
        // "Compartilhamento" must fit into a narrow phone.
        maxFontSizeMultiplier={1.25}
      >
        {fit(text.title)}
      </Typography>
      <Typography type="body2" align="center" mb={isShort ? '24px' : '48px'}>
        {fit(text.body)}
      </Typography>
      {field && (
        <Box w="90%" pb="16px">
          <Typography>{field.title}</Typography>
          {field.component}
        </Box>
      )}
      {button?.text ? (
        <Button contained w="90%" text={button.text} disabled={!button.enabled} onPress={button.onPress} />
      ) : null}
      {tryLaterButton?.text ? (
        <Box w="90%" pt="24px">
          <Button text={tryLaterButton.text} disabled={!tryLaterButton.enabled} onPress={tryLaterButton.onPress} />
        </Box>
      ) : null}
      {checkbox && (
        <Row alignItems="center">
          {checkbox.component}
          <Typography type="body2" align="center" ml="8px" flexShrink={1}>
            {checkbox.text}
          </Typography>
        </Row>
      )}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32, paddingVertical: 24 },
  shortPage: { paddingHorizontal: 16, paddingVertical: 8 },
  picture: { width: 105, height: 127 },
  smallPicture: { width: 70, height: 85 },
});
