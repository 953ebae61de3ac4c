/** A web page has no icon for a number. */
export const setBadgeCount = async () => undefined;
