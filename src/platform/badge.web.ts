/** A page has no icon to count on. */
export const setBadgeCount = async () => undefined;
