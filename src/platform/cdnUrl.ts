import { LOCAL_BACKEND } from './localBackend';

/** The asset host: a picture's path follows it. */
export const CDN_URL = process.env.EXPO_PUBLIC_CDN_URL ?? `${LOCAL_BACKEND}/cdn/`;
