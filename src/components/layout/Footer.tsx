import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppSelector } from '@/store/hooks';

type FooterProps = ViewProps & {
  hideOnKeyboardUp?: boolean;
  onlyOnKeyboardUp?: boolean;
  /** Between the bar and the bottom of its parent. */
  keyboardHeight?: number;
};

/** Holds a screen's main action at its bottom edge. */
export const Footer = ({ hideOnKeyboardUp, onlyOnKeyboardUp, keyboardHeight = 0, style, ...bar }: FooterProps) => {
  const insets = useSafeAreaInsets();
  const isKeyboardUp = useAppSelector(({ ui }) => ui.isKeyboardUp);
  if (isKeyboardUp ? hideOnKeyboardUp : onlyOnKeyboardUp) return null;
  return <View {...bar} style={[styles.bar, { bottom: keyboardHeight, paddingBottom: insets.bottom }, style]} />;
};

const styles = StyleSheet.create({ bar: { position: 'absolute', left: 0, right: 0 } });
