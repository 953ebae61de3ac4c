/** The navigation reads a page's address (`navigation/linking.ts`). Another address is another page. */
export const getOpeningLink = async () => null;

const listeners = new Set<(link: string, isOwn: boolean) => void>();

export const onLink = (listener: (link: string, isOwn: boolean) => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** A browser doesn't know the app's own scheme, so the page follows such a link itself. */
export const openLink = async (link: string) => listeners.forEach((listener) => listener(link, true));
