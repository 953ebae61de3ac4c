/** A page has no icon to count on, and without its screens nothing of it runs. */
export const countNewNotices = undefined;
