import { Linking } from 'react-native';

/** The link that the app was opened with. */
export const getOpeningLink = () => Linking.getInitialURL();

/** Hears of each link that is opened while the app runs; the answer ends it. */
export const onLink = (listener: (link: string) => void) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};

/** Opens a link of the app's own, which comes back as one from outside. */
export const openLink = (link: string) => Linking.openURL(link);
