/** A browser forgets the files with the page. */
export const dropAttachedFiles = undefined;
