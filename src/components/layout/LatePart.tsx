import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

type LatePartProps = {
  children: ReactNode;
  isSeen: boolean;
  /** Shown until then. It must need no more room. */
  instead?: ReactNode;
};

/** Keeps the room of something that may only show later. So nothing below it moves when it comes. */
export const LatePart = ({ children, isSeen, instead }: LatePartProps) => (
  <View>
    <View aria-hidden={!isSeen || undefined} pointerEvents={isSeen ? undefined : 'none'} style={!isSeen && UNSEEN}>
      {children}
    </View>
    {!isSeen && instead ? <View style={StyleSheet.absoluteFill}>{instead}</View> : null}
  </View>
);

/** In a browser, the keyboard would still reach something transparent. Phones don't know the other way. */
const UNSEEN = Platform.select<object>({ web: { visibility: 'hidden' }, default: { opacity: 0 } });
