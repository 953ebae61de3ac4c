import { KeyboardAvoidingView, Platform, StyleSheet, type ViewProps } from 'react-native';

import { colors } from '@/design-system';

import { keyboardListeners } from './keyboardListeners';

type KeyboardFrameProps = ViewProps & {
  /** A tap on an empty place closes the keyboard. */
  closesOnTap?: boolean;
};

/** Fills the screen, and keeps its content above the keyboard. */
export const KeyboardFrame = ({ closesOnTap, style, ...view }: KeyboardFrameProps) => (
  <KeyboardAvoidingView behavior="padding" {...(closesOnTap && takingTaps)} {...view} style={[styles.frame, style]} />
);

// In a browser, a tap outside a field takes its focus anyway.
const takingTaps = Platform.OS !== 'web' && {
  onStartShouldSetResponder: () => true,
  onResponderRelease: keyboardListeners.close,
};

const styles = StyleSheet.create({ frame: { flex: 1, backgroundColor: colors.neutral_white } });
