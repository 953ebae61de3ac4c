import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppSelector } from '@/store/hooks';

type FooterProps = ViewProps & {
  hideOnKeyboardUp?: boolean;
  onlyOnKeyboardUp?: boolean;
  /** The distance between the bar and the bottom of its parent. */
  keyboardHeight?: number;
};

/** Keeps a screen's main button at the bottom edge. */
export const Footer = ({ hideOnKeyboardUp, onlyOnKeyboardUp, keyboardHeight = 0, style, ...bar }: FooterProps) => {
  const insets = useSafeAreaInsets();
  const isKeyboardUp = useAppSelector(({ ui }) => ui.isKeyboardUp);
  if (isKeyboardUp ? hideOnKeyboardUp : onlyOnKeyboardUp) return null;
  return <View {...bar} style={[styles.bar, { bottom: keyboardHeight, paddingBottom: insets.bottom }, style]} />;
};

const styles = StyleSheet.create({ bar: { position: 'absolute', left: 0, right: 0 } });
