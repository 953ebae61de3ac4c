import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { colors } from './theme';
import { useAppWidth } from './useAppWidth';

type CarouselProps<Item> = Omit<ScrollViewProps, 'children'> & {
  data: readonly Item[];
  renderItem: (entry: { item: Item; index: number }) => ReactNode;
  itemWidth?: number;
  backgroundColor?: string;
};

/** A strip of cards, as wide as the window. When it stops, a card stands at the left edge. */
export const Carousel = <Item,>({
  data,
  renderItem,
  itemWidth = 200,
  backgroundColor = colors.neutral_lightest,
  ...scroll
}: CarouselProps<Item>) => {
  const width = useAppWidth();
  return (
    <ScrollView
      horizontal
      tabIndex={0}
      pagingEnabled
      snapToInterval={itemWidth}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      {...scroll}
      style={[styles.strip, { width, backgroundColor }, scroll.style]}
    >
      {data.map((item, index) => (
        <View key={index} style={{ width: itemWidth }}>
          {renderItem({ item, index })}
        </View>
      ))}
      {/* Lets the last card come to the edge too. */}
      <View style={{ width: Math.max(0, width - itemWidth) }} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({ strip: { flexGrow: 0 } });
