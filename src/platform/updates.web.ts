/** A page is fetched anew whenever it opens. */
export const fetchUpdate = async () => undefined;
