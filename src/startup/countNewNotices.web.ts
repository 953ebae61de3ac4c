/** A web page has no icon for a number, and none of its code runs after its screens are closed. */
export const countNewNotices = undefined;
