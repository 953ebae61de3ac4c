/** Where the repository's own back end answers: it stands in for every service that a build names no address for. */
export const LOCAL_BACKEND = process.env.EXPO_PUBLIC_LOCAL_BACKEND ?? 'http://localhost:4000';
