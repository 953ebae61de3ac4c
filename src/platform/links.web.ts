/** A page's address is read by the navigation (`navigation/linking.ts`); another address is another page. */
export const getOpeningLink = async () => null;

export const onLink = () => () => undefined;
