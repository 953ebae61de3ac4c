import { Platform, useWindowDimensions } from 'react-native';

/** On a wide browser window the app keeps a phone's width. */
export const WIDEST_IN_BROWSER = 480;

export const useAppWidth = () => {
  const { width } = useWindowDimensions();
  return Platform.OS === 'web' ? Math.min(width, WIDEST_IN_BROWSER) : width;
};

/** The width as texts feel it: letters twice as large leave half of it. */
export const useTextRoom = () => useAppWidth() / useWindowDimensions().fontScale;

/** Large texts leave no room beside them: things stand below each other then, and mere decoration goes. */
export const useHasLittleRoom = () => useTextRoom() < 300;
