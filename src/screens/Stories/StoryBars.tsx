import { Animated, StyleSheet, View } from 'react-native';

import { colors, Row } from '@/design-system';

type StoryBarsProps = { count: number; index: number; progress: Animated.Value };

/** One bar for each story. Finished stories have a full bar, and the current one's bar is filling up. */
export const StoryBars = ({ count, index, progress }: StoryBarsProps) => (
  <Row style={styles.row} aria-hidden>
    {Array.from({ length: count }, (_, bar) => (
      <View key={bar} style={styles.bar}>
        <Animated.View
          style={[styles.fill, { transform: [{ scaleX: bar === index ? progress : Number(bar < index) }] }]}
        />
      </View>
    ))}
  </Row>
);

const styles = StyleSheet.create({
  row: { gap: 4 },
  bar: { flex: 1, height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  fill: { height: 3, backgroundColor: colors.neutral_white, transformOrigin: 'left' },
});
