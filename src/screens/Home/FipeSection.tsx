/** What the vehicle is worth. Still to be built. */
export const FipeSection = () => null;
