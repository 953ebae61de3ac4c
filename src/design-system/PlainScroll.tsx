import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

export type PlainScrollProps = {
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A page that scrolls, and does no more: a browser's first script does without the other one. */
export const PlainScroll = (props: PlainScrollProps) => <ScrollView {...props} />;
