/** The person's latest order. Still to be built. */
export const MaybeOrderCardHome = () => null;
