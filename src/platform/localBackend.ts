/** Where the repository's own back end answers: it stands in for every service that a build names no address for. */
export const LOCAL_BACKEND = process.env.EXPO_PUBLIC_LOCAL_BACKEND ?? 'http://localhost:4000';

/** The build names the real services, and nothing that stands in for the others. */
export const IS_FOR_REAL =
  Boolean(process.env.EXPO_PUBLIC_BASE_URL) && process.env.EXPO_PUBLIC_LOCAL_BACKEND === undefined;
