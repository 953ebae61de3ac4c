import { type NavigationProp, type ParamListBase, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Platform, StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box } from '@/design-system';

/** Draws the phone's clock and battery in white while this page shows. All others have them dark. */
export const WhiteSigns = () => {
  const isFocused = useIsFocused();
  const navigation = useNavigation<Navigation>();

  useEffect(() => {
    if (!isFocused || Platform.OS !== 'ios') return undefined;
    const page = pageOfMainStack(navigation);
    page.setOptions({ statusBarStyle: 'light' });
    return () => page.setOptions({ statusBarStyle: undefined });
  }, [isFocused, navigation]);

  return isFocused && <StatusBar animated barStyle="light-content" />;
};

type Navigation = NavigationProp<ParamListBase>;

/** An iPhone asks the uppermost page of the stack how to draw them. `StatusBar` only speaks for what lies over all pages. */
const pageOfMainStack = (navigation: Navigation): Navigation => {
  const parent = navigation.getParent<Navigation>();
  return parent ? pageOfMainStack(parent) : navigation;
};

/** Stands last on a page whose dark head scrolls away: the white signs keep that colour behind them. */
export const DarkTop = ({ color }: { color: string }) => {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <WhiteSigns />
      <Box position="absolute" top={0} left={0} right={0} h={top} bg={color} />
    </>
  );
};
