import { Linking } from 'react-native';

/** The link that the app was opened with. */
export const getOpeningLink = () => Linking.getInitialURL();

/** The last one that was pressed in the app itself. */
let pressed: string | undefined;

/** Hears of each link that is opened while the app runs, and whether it was pressed here; the answer ends it. */
export const onLink = (listener: (link: string, isOwn: boolean) => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url, url === pressed));
  return () => subscription.remove();
};

/** Opens a link of the app's own, which comes back as one from outside. */
export const openLink = (link: string) => {
  pressed = link;
  return Linking.openURL(link);
};
