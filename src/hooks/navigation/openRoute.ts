import type { MainRoute } from '@/navigation/routes';

type RouteOpener = (name: MainRoute) => void;

let opener: RouteOpener = () => undefined;

/** Opens a screen from the app's first page. A browser shows that page before the navigation has loaded. */
export const openRoute: RouteOpener = (name) => opener(name);

export const setRouteOpener = (next: RouteOpener) => {
  opener = next;
};
