import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Box } from '@/design-system';

/** Draws the phone's clock and battery in white while this page shows. All others have them dark. */
export const WhiteSigns = () => useIsFocused() && <StatusBar animated barStyle="light-content" />;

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
