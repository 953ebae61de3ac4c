/** The digital vehicle documents that the person has. Still to be built. */
export const CrlvsCard = () => null;
