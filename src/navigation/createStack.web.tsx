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
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import '@/design-system/modalHistory';

/**
 * The browser's stack: the top screen shows, those below keep what was typed. The phones' own stack would bring its
 * headers, buttons and animations into the first bundle, and no screen uses them.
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
        <View key={route.key} style={[StyleSheet.absoluteFill, styles.card, index < state.index && styles.covered]}>
          {descriptors[route.key]?.render()}
        </View>
      ))}
    </View>,
  );
};

export const createStack = createNavigatorFactory(WebStack) as unknown as typeof createNativeStackNavigator;

const styles = StyleSheet.create({
  stack: { flex: 1 },
  card: { backgroundColor: 'white' },
  covered: { display: 'none' },
});
