/** What the person has begun and not finished. Still to be built. */
export const InProgressServiceSection = () => null;
