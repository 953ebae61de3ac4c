import type { MainRoute } from '@/navigation/routes';

type RouteOpener = (name: MainRoute) => void;

let opener: RouteOpener = () => undefined;

/** Opens a screen from the very first one, which a browser shows before the navigation has been fetched. */
export const openRoute: RouteOpener = (name) => opener(name);

export const setRouteOpener = (next: RouteOpener) => {
  opener = next;
};
