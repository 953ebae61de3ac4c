import { type ComponentRef, createContext, type RefObject, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  type View,
} from 'react-native';

import { Position, type SpotlightTourStep } from './tour';

type Scroller = RefObject<ComponentRef<typeof ScrollView> | null>;

export const ScrollerContext = createContext<Scroller>({ current: null });

type Handling = {
  /** The person has touched or scrolled the page. Whoever needs to know since when sets it back. */
  isTouched: boolean;
  /** The page isn't at its top. */
  isScrolled: boolean;
};

const UNTOUCHED: Handling = { isTouched: false, isScrolled: false };

export const HandlingContext = createContext<RefObject<Handling>>({ current: UNTOUCHED });

/** A scroll view that scrolls to a tour's targets. Targets outside it don't move. */
export const TourScrollView = (props: ScrollViewProps) => {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const handling = useRef(UNTOUCHED);
  const touch = () => {
    handling.current = { ...handling.current, isTouched: true };
  };
  const scroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    handling.current = { isTouched: true, isScrolled: nativeEvent.contentOffset.y > 0 };
  };
  return (
    <ScrollerContext value={scroller}>
      <HandlingContext value={handling}>
        {/* A mouse is a pointer, but doesn't touch. */}
        <ScrollView
          ref={scroller}
          onTouchStart={touch}
          onPointerDown={touch}
          onScroll={scroll}
          scrollEventThrottle={1000}
          // Android may leave out the last event in between.
          onScrollEndDrag={scroll}
          onMomentumScrollEnd={scroll}
          {...props}
        />
      </HandlingContext>
    </ScrollerContext>
  );
};

/** Scrolls a view to the middle of the visible area, or leaves enough room for its tip. */
export const scrollIntoView = (
  { current: scroller }: Scroller,
  target: ComponentRef<typeof View> | null,
  tipPlace?: SpotlightTourStep['position'],
) => {
  const content = scroller?.getInnerViewRef();
  if (!content) return;
  scroller?.measureInWindow((_x, _y, _width, seen) =>
    target?.measureLayout(content, (_left, top, _width2, height) => {
      const middle = (seen - height) / 2;
      const above =
        tipPlace === Position.BOTTOM ? Math.min(middle, seen - height - TIP_ROOM) : Math.max(middle, TIP_ROOM);
      scroller.scrollTo({ y: Math.max(0, top - above), animated: true });
    }),
  );
};

const TIP_ROOM = 190;
