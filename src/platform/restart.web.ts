/** Starts the app anew, as if its page had just been opened. */
export const restart = async () => location.replace('/');
