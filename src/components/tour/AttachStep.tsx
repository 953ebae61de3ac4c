import { type ComponentRef, type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { measure } from '@/design-system/measure';

import { SpotlightTourContext } from './tour';
import { ScrollerContext, scrollIntoView } from './TourScrollView';

type AttachStepProps = {
  children: ReactNode;
  /** The tours that explain this element, and its step in each of them. */
  groups: { id: string; index: number }[];
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

const TRY_AGAIN = 150;
const SCROLL_TIME = 500;

/** For a target whose texts would touch the dark area around it. The margin takes no room on the screen. */
export const SPOT_MARGIN: ViewStyle = { alignSelf: 'stretch', width: 'auto', margin: -8, padding: 8 };

/** Wraps an element that a step of a tour explains. */
export const AttachStep = ({ children, groups, disabled, style }: AttachStepProps) => {
  const { current, groupId, arrivals, steps, changeSpot } = use(SpotlightTourContext);
  const scroller = use(ScrollerContext);
  const target = useRef<ComponentRef<typeof View>>(null);
  const isCurrent = !disabled && current !== undefined && groups.find(({ id }) => id === groupId)?.index === current;
  /** The element's place must be measured again each time the step shows. */
  const arrival = isCurrent ? arrivals : undefined;
  const point = useEffectEvent(changeSpot);
  const scroll = useEffectEvent(() => scrollIntoView(scroller, target.current, steps[current!]?.position));

  useEffect(() => {
    if (arrival === undefined) return;
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;
    let hasScrolled = false;
    let last = '';

    // Content that loads late moves the targets, so the bright spot keeps following.
    const follow = async () => {
      const spot = await measure(target);
      if (isOver) return;
      // The element isn't laid out yet. If it never is, the tour ends by itself.
      const isThere = spot.x !== 0 || spot.y !== 0;
      const place = JSON.stringify(spot);
      if (isThere && hasScrolled && place !== last) {
        last = place;
        point(spot);
      }
      if (isThere && !hasScrolled) {
        hasScrolled = true;
        scroll();
      }
      timer = setTimeout(follow, isThere ? SCROLL_TIME : TRY_AGAIN);
    };

    void follow();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [arrival]);

  return (
    <View ref={target} collapsable={false} style={[{ alignSelf: 'flex-start', width: '100%' }, style]}>
      {children}
    </View>
  );
};
