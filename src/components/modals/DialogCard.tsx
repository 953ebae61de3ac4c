import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { type BoxProps, Typography, type TypographyProps } from '@/design-system';
import { color } from '@/design-system/legacyPalette';
import { useHasLittleRoom } from '@/design-system/useAppWidth';

/** The white card of the older dialogs. If its content is too long for the screen, it scrolls. */
export const DialogCard = ({ children, padding }: { children: ReactNode; padding: number }) => {
  // With wide margins, large words would break.
  const paddingHorizontal = useHasLittleRoom() ? 16 : padding;
  return (
    <ScrollView
      style={styles.card}
      contentContainerStyle={{ alignItems: 'center', padding, paddingHorizontal, paddingTop: 35 }}
    >
      {children}
    </ScrollView>
  );
};

type LineProps = Omit<TypographyProps, 'children'> & BoxProps & { text?: string };

export const DialogTitle = ({ text, ...look }: LineProps) =>
  text ? (
    <Typography
      role="heading"
      weight={700}
      size="21px"
      align="center"
      customColor={color.greyThree}
      mb="16px"
      {...look}
    >
      {text}
    </Typography>
  ) : null;

export const DialogText = ({ text, ...look }: LineProps) =>
  text ? (
    <Typography
      weight={700}
      align="center"
      customColor={color.greyThree}
      opacity={0.7}
      mb="16px"
      // The card is narrow, and its text is bold.
      maxFontSizeMultiplier={1.6}
      {...look}
    >
      {text}
    </Typography>
  ) : null;

const styles = StyleSheet.create({
  card: { flexGrow: 0, width: '100%', maxHeight: '100%', borderRadius: 4, backgroundColor: color.greyFive },
});
