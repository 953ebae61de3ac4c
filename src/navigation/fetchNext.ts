/** On a phone all the code is there already. */
export const fetchNext: (shown?: string) => void = () => undefined;
