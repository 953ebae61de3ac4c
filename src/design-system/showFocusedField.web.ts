/** In browsers, `stayAboveKeyboard` does this for the whole page. */
export const showFocusedField: (scroller: object) => void = () => undefined;
