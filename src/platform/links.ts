import { Linking } from 'react-native';

/** The link that the app was opened with. */
export const getOpeningLink = () => Linking.getInitialURL();

/** The last link that was pressed in the app itself. */
let pressed: string | undefined;

/**
 * Calls `listener` for each link that is opened while the app runs, and tells whether it was pressed in the app. The
 * returned function ends that.
 */
export const onLink = (listener: (link: string, isOwn: boolean) => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url, url === pressed));
  return () => subscription.remove();
};

/** Opens one of the app's own links. It comes back like a link from outside. */
export const openLink = (link: string) => {
  pressed = link;
  return Linking.openURL(link);
};
