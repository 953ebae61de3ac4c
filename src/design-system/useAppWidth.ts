import { Platform, useWindowDimensions } from 'react-native';

/** On a wide browser window the app keeps a phone's width. */
export const WIDEST_IN_BROWSER = 480;

export const useAppWidth = () => {
  const { width } = useWindowDimensions();
  return Platform.OS === 'web' ? Math.min(width, WIDEST_IN_BROWSER) : width;
};

/** The width in terms of letters: if letters are twice as large, half of it is left. */
export const useTextRoom = () => useAppWidth() / useWindowDimensions().fontScale;

/** The height in terms of letters. Whatever stays in view above or below a scrolling text must leave enough of it. */
export const useTextHeight = () => {
  const { height, fontScale } = useWindowDimensions();
  return height / fontScale;
};

/** Large texts leave no room beside them. Then elements stand below each other, and mere decoration is hidden. */
export const useHasLittleRoom = () => useTextRoom() < 300;
