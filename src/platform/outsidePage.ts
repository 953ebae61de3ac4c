import { LOCAL_BACKEND } from './localBackend';

/** The local back end's page that stands for one outside the app. It is a whole address, even if one host serves both. */
export const outsidePage = (title: string) =>
  `${LOCAL_BACKEND || location.origin}/outside/${encodeURIComponent(title)}`;
