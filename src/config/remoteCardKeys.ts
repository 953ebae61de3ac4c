import { isApiPointingToProd, SENTRY_ENV } from './appConfig';
import { ADYEN_PUBLIC_KEY } from './cardKeys';
import { getConfig, getRemoteConfigByKey } from './remoteValues';

/** The main payment gateway's key for the cards of people with a vehicle from this state. */
export const getCheckoutPublicKeyForState = (uf: string) => {
  const entries: unknown = getConfig('checkoutPublicKeys');
  const entry = Array.isArray(entries) && entries.find((one) => one?.states?.includes?.(uf));
  const key: unknown = entry && (isProduction() ? entry.value : entry.test);
  return isGatewayKey(key) ? key : getAdyenDefaultPubKey();
};

export const getAdyenDefaultPubKey = () => ADYEN_PUBLIC_KEY;

export const isProduction = () => SENTRY_ENV === 'production';

/** The exponent 65537 and a modulus of 2048 bits. The key is written into a page, so nothing else may pass. */
const isGatewayKey = (key: unknown): key is string => typeof key === 'string' && /^10001\|[\dA-F]{512}$/.test(key);

type SuhaiCardKey = { encKey: string; iv: string };

/** The key for card data that goes to the insurer. It comes only from the service and is never stored. */
export const getSuhaiCreditCardConfig = async () => {
  const keys = getRemoteConfigByKey<{ production?: SuhaiCardKey; staging?: SuhaiCardKey }>(
    'suhai_credit_card_config',
    'json',
    {},
  );
  return isApiPointingToProd() ? keys.production : keys.staging;
};
