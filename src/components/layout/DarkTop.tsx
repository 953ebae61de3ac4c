import { type NavigationProp, type ParamListBase, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Platform, StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box } from '@/design-system';

/** Shows the phone's clock and battery in white on this page. On all other pages they are dark. */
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

/** An iPhone takes their colour from the top page of the stack. `StatusBar` only works for layers over all pages. */
const pageOfMainStack = (navigation: Navigation): Navigation => {
  const parent = navigation.getParent<Navigation>();
  return parent ? pageOfMainStack(parent) : navigation;
};

/** Put this last on a page whose dark header scrolls away. It keeps the dark colour behind the white clock and battery. */
export const DarkTop = ({ color }: { color: string }) => {
  const { top } = useSafeAreaInsets();
  return (
    <>
      <WhiteSigns />
      <Box position="absolute" top={0} left={0} right={0} h={top} bg={color} />
    </>
  );
};
