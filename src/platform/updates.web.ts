/** A page is loaded anew each time it opens. */
export const fetchUpdate = async () => undefined;
