import {
  createNavigatorFactory,
  type EventMapBase,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ComponentType, type ReactNode, useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NextTab } from './NextTab';

export type TabBarProps = {
  /** The tab that shows. */
  current: string;
  open: (name: string) => void;
};

type TabsProps = { children: ReactNode; bar: ComponentType<TabBarProps> };

/** Tabs over a bar. A tab that was opened once stays as the person left it. The others are drawn when they are opened. */
const Tabs = ({ bar: Bar, ...props }: TabsProps) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    object,
    EventMapBase
  >(TabRouter, props);

  const current = state.routes[state.index]!;
  // A tab that has much to draw is drawn in steps.
  const shown = useDeferredValue(current.key);
  const [opened, setOpened] = useState([shown]);
  if (!opened.includes(shown)) setOpened([...opened, shown]);

  return render(
    <View style={styles.tabs}>
      {state.routes
        .filter(({ key }) => key === shown || opened.includes(key))
        .map(({ key }) => (
          <View key={key} style={key === shown ? styles.tab : styles.covered}>
            {descriptors[key]?.render()}
            {key === shown && key !== current.key && <NextTab />}
          </View>
        ))}
      <AnsweringBar bar={Bar} current={current.name} open={(name) => navigation.jumpTo(name)} />
    </View>,
  );
};

/**
 * Marks a tab in the first frame after its press. On a slow phone, all code that reacts to the change would take longer
 * than that. If the person meanwhile pressed another tab, or opened a screen over the tabs, that stays.
 */
const AnsweringBar = ({ bar: Bar, current, open }: TabBarProps & { bar: ComponentType<TabBarProps> }) => {
  const [pressed, setPressed] = useState<string>();

  const press = (name: string) => {
    setPressed(name);
    requestAnimationFrame(() =>
      setTimeout(() => {
        open(name);
        setPressed((latest) => (latest === name ? undefined : latest));
      }),
    );
  };

  return <Bar current={pressed ?? current} open={press} />;
};

type TabScreen<Params> = { name: keyof Params; component: ComponentType };

export const createTabs = <Params extends object>() =>
  createNavigatorFactory(Tabs)() as { Navigator: typeof Tabs; Screen: ComponentType<TabScreen<Params>> };

const styles = StyleSheet.create({
  tabs: { flex: 1, backgroundColor: 'white' },
  tab: { flex: 1 },
  covered: { display: 'none' },
});
