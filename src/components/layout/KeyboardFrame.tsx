import { KeyboardAvoidingView, Platform, StyleSheet, type ViewProps } from 'react-native';

import { colors } from '@/design-system';

import { keyboardListeners } from './keyboardListeners';

type KeyboardFrameProps = ViewProps & {
  /** A tap that nothing inside takes closes the keyboard. */
  closesOnTap?: boolean;
};

/** Fills the screen and keeps its content clear of the keyboard. */
export const KeyboardFrame = ({ closesOnTap, style, ...view }: KeyboardFrameProps) => (
  <KeyboardAvoidingView behavior="padding" {...(closesOnTap && takingTaps)} {...view} style={[styles.frame, style]} />
);

// A browser leaves the field by itself.
const takingTaps = Platform.OS !== 'web' && {
  onStartShouldSetResponder: () => true,
  onResponderRelease: keyboardListeners.close,
};

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: colors.neutral_white } });
