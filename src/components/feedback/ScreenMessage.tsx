import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { PlainButton } from '@/design-system/PlainButton';
import { PlainScroll } from '@/design-system/PlainScroll';
import { Typography } from '@/design-system/Typography';

type ScreenMessageProps = {
  title: string;
  text: string;
  action: string;
  onPress: () => void;
  /** Below the button. */
  children?: ReactNode;
};

/** A whole screen with one message and one button. */
export const ScreenMessage = ({ title, text, action, onPress, children }: ScreenMessageProps) => (
  <PlainScroll style={styles.screen} contentContainerStyle={styles.content}>
    <Typography type="subtitle1" align="center" role="heading" aria-level={1}>
      {title}
    </Typography>
    <Typography color="neutral_dark" align="center" mt="16px" mb="32px">
      {text}
    </Typography>
    <PlainButton contained text={action} onPress={onPress} />
    {children}
  </PlainScroll>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 16 },
});
