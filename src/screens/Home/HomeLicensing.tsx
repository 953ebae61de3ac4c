/** What the licensing costs and when it is due, on the way to its payment. Still to be built. */
export const HomeLicensing = () => null;
