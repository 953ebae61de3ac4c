import {
  createNavigatorFactory,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { type ComponentRef, type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import './modalHistory';
import { nameScreen, SCREEN_ROLE } from './nameScreen';
import { isLayerOpen, onLayersChange } from './openLayers';

/**
 * The browser's stack. It shows the top screen, and the screens below keep what was typed. The phones' own stack would
 * bring its headers, buttons and animations into the first bundle, and no screen uses them.
 */
const WebStack = (props: { children: ReactNode }) => {
  const { state, descriptors, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, props);

  return render(
    <View style={styles.stack}>
      {state.routes.map((route, index) => (
        <Card key={route.key} isCovered={index < state.index}>
          {descriptors[route.key]?.render()}
        </Card>
      ))}
    </View>,
  );
};

/**
 * A covered screen loses the focus, and the new screen takes it. When the person comes back, the focus returns to where it
 * was.
 */
const Card = ({ isCovered, children }: { isCovered: boolean; children: ReactNode }) => {
  const card = useRef<HTMLElement>(null);
  const left = useRef<HTMLElement>(null);

  useLayoutEffect(() => {
    if (isCovered) {
      left.current = document.activeElement as HTMLElement | null;
      return undefined;
    }
    const forgetName = nameScreen(card.current!);
    // A field that asks for the focus has it by now. If a busy button can't take the focus back, the screen takes it.
    for (const place of [left.current, card.current]) {
      if (!card.current?.contains(document.activeElement)) place?.focus({ preventScroll: true });
    }
    return forgetName;
  }, [isCovered]);

  // While a layer is open, no screen can take the focus. Afterwards the element that opened the layer gets it back. If that
  // element can't take it, the screen does.
  useEffect(() => {
    if (isCovered) return undefined;
    return onLayersChange(() =>
      queueMicrotask(() => {
        if (!isLayerOpen() && document.activeElement === document.body) card.current?.focus({ preventScroll: true });
      }),
    );
  }, [isCovered]);

  return (
    <View
      ref={card as unknown as RefObject<ComponentRef<typeof View>>}
      role={SCREEN_ROLE}
      tabIndex={-1}
      style={[StyleSheet.absoluteFill, styles.card, isCovered && styles.covered]}
    >
      {children}
    </View>
  );
};

export const createStack = createNavigatorFactory(WebStack) as unknown as typeof createNativeStackNavigator;

const styles = StyleSheet.create({
  stack: { flex: 1 },
  card: { backgroundColor: 'white', outlineWidth: 0 },
  covered: { display: 'none' },
});
