import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

export type PlainScrollProps = {
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A page that only scrolls. It keeps the larger scroll component out of the browser's first script. */
export const PlainScroll = (props: PlainScrollProps) => <ScrollView {...props} />;
