import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The store's own rating prompt. Whether it really shows, and what people answer, only the platform knows. */
export const storeReview = { isAvailable: isAvailableAsync, request: requestReview };
