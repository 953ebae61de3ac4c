import { type ComponentRef, type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { measure } from '@/design-system/measure';

import { SpotlightTourContext } from './tour';
import { ScrollerContext, scrollIntoView } from './TourScrollView';

type AttachStepProps = {
  children: ReactNode;
  /** The tours that point at this, and the step at which each does. */
  groups: { id: string; index: number }[];
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

const TRY_AGAIN = 150;
const SCROLL_TIME = 500;

/** What a step of a tour points at. */
export const AttachStep = ({ children, groups, disabled, style }: AttachStepProps) => {
  const { current, groupId, arrivals, changeSpot } = use(SpotlightTourContext);
  const scroller = use(ScrollerContext);
  const target = useRef<ComponentRef<typeof View>>(null);
  const isCurrent = !disabled && current !== undefined && groups.find(({ id }) => id === groupId)?.index === current;
  /** Each showing of the step is to be found anew. */
  const arrival = isCurrent ? arrivals : undefined;
  const point = useEffectEvent(changeSpot);

  useEffect(() => {
    if (arrival === undefined) return;
    let timer: ReturnType<typeof setTimeout>;
    let isOver = false;

    const find = async () => {
      const found = await measure(target);
      if (isOver) return;
      // Not laid out yet. The tour ends by itself where that stays so.
      if (found.x === 0 && found.y === 0) {
        timer = setTimeout(find, TRY_AGAIN);
        return;
      }
      scrollIntoView(scroller, target.current);
      timer = setTimeout(async () => {
        const { x, y } = await measure(target);
        if (!isOver) point({ ...found, x, y });
      }, SCROLL_TIME);
    };

    void find();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [arrival, scroller]);

  return (
    <View ref={target} collapsable={false} style={[{ alignSelf: 'flex-start', width: '100%' }, style]}>
      {children}
    </View>
  );
};
