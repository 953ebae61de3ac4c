/** Opens the stories that fit the vehicle. Still to be built. */
export const MaybeStoriesButton = () => null;
