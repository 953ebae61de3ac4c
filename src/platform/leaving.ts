/** Only a browser ends requests because another page comes. */
export const hasOutlivedLeaving: (moment: number) => Promise<boolean> = async () => false;
export const wasLeftSince: (moment: number) => boolean = () => false;

/** A phone has all code. */
export const guardLateImports = () => undefined;
