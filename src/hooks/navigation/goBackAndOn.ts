/**
 * Goes back and then opens the next screen. On phones, `goOn` is enough, because their stacks close the upper screens by
 * themselves.
 */
export const goBackAndOn = (_goBack: () => void, goOn: () => void) => goOn();

/** True if the current screen is only passed on the way to another. */
export const isPassing = () => false;
