import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Loading } from '@/components/feedback/Loading';

/** The same with the browser's own means. */
export const NextTab = () => (
  <View style={[StyleSheet.absoluteFill, styles.next]}>
    <Loading />
  </View>
);

const UNSEEN = { opacity: 0 };

const styles = StyleSheet.create({
  next: {
    backgroundColor: 'white',
    animationKeyframes: [{ from: UNSEEN, to: UNSEEN }],
    animationDuration: '300ms',
  } as ViewStyle,
});
