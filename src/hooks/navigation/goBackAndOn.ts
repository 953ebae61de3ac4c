/** Goes on from the screen below. The phones' stacks close what lies over it by themselves. */
export const goBackAndOn = (_goBack: () => void, goOn: () => void) => goOn();

/** Whether the way only leads through the screen that shows. */
export const isPassing = () => false;
