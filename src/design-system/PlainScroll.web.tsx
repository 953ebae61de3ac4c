import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { PlainScrollProps } from './PlainScroll';

/** The browser scrolls by itself. */
export const PlainScroll = ({ style, contentContainerStyle, children }: PlainScrollProps) => (
  <View style={[styles.page, style]}>
    <View style={contentContainerStyle}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1, overflowX: 'hidden', overflowY: 'auto' } as ViewStyle,
});
