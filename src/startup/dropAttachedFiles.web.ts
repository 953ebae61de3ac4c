/** A browser forgets them with the page. */
export const dropAttachedFiles = undefined;
