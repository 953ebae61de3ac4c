import { getTestABConfig } from '@/config/testAB';

/** Short paths of the links that are sent to people. */
const ALIASES: Record<string, string> = {
  home: 'Home',
  'home-alter': 'Home',
  'home-renavam': 'Home',
  checkout: 'CheckoutStack',
  payment: 'CheckoutStack',
  'payment-crlv': 'CheckoutStack',
  'payment-finish': 'CheckoutStack',
  'payment-selection': 'CheckoutStack',
  orders: 'Orders',
  'order-details': 'Orders',
  services: 'ServicesScreen',
  // It shows one document, which a link can't bring along.
  CrlvPdfViewer: 'CrlvDocumentsViewer',
};

const WEB_LINK_HOST = process.env.EXPO_PUBLIC_WEB_LINK_HOST;

/** The route's name for a path that is an alias as a whole; any other as it is. */
export const treatWebDeeplinkRoute = (path: string) => (Object.hasOwn(ALIASES, path) ? ALIASES[path]! : path);

/** A link without what comes before its path: "tarvio://FipeHome" and the same on the web-link host are "FipeHome". */
export const sanitizeDeepLink = (link: string) => {
  const [beforeCampaign = ''] = getTestABConfig().homeScreenAdjustDeepLink ? link.split('?adjust') : [link];
  const address = beforeCampaign.split('://').at(-1)!;
  return treatWebDeeplinkRoute(WEB_LINK_HOST ? address.split(`${WEB_LINK_HOST}/`).at(-1)! : address);
};
