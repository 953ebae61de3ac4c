import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The store's own rating prompt. Only the platform knows whether it really shows, and what people answer. */
export const storeReview = { isAvailable: isAvailableAsync, request: requestReview };
