import { type ComponentRef, createContext, type RefObject, useRef } from 'react';
import { ScrollView, type ScrollViewProps, type View } from 'react-native';

type Scroller = RefObject<ComponentRef<typeof ScrollView> | null>;

export const ScrollerContext = createContext<Scroller>({ current: null });

/** A scroll view that scrolls to the targets of a tour. Targets elsewhere stay where they are. */
export const TourScrollView = (props: ScrollViewProps) => {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <ScrollerContext value={scroller}>
      <ScrollView ref={scroller} {...props} />
    </ScrollerContext>
  );
};

/** Brings a view to the middle of what is seen. */
export const scrollIntoView = ({ current: scroller }: Scroller, target: ComponentRef<typeof View> | null) => {
  const content = scroller?.getInnerViewRef();
  if (!content) return;
  scroller?.measureInWindow((_x, _y, _width, seen) =>
    target?.measureLayout(content, (_left, top, _width2, height) =>
      scroller.scrollTo({ y: Math.max(0, top - (seen - height) / 2), animated: true }),
    ),
  );
};
