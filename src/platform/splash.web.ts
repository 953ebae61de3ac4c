/** A browser shows the page as soon as there is something on it. */
export const splash = { keep: () => undefined, hide: () => undefined };
