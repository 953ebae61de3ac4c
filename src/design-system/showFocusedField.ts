import { type ComponentRef, type RefObject } from 'react';
import { type ScrollView, TextInput } from 'react-native';

/**
 * A keyboard that opens takes room from the field that it belongs to. An iPhone leaves that field beyond the edge until
 * something is typed.
 */
export const showFocusedField = ({ current: scroller }: RefObject<ComponentRef<typeof ScrollView> | null>) => {
  const field = TextInput.State.currentlyFocusedInput();
  const content = scroller?.getInnerViewRef();
  if (!field || !content) return;
  scroller?.measureInWindow((_x, edge, _width, seen) =>
    field.measureInWindow((_x2, place, _width2, height) => {
      if (place + height <= edge + seen) return;
      field.measureLayout(content, (_left, top) => scroller.scrollTo({ y: top + height + ROOM_BELOW - seen }));
    }),
  );
};

const ROOM_BELOW = 48;
