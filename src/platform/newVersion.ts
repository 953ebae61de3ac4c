/** A phone has all files of its version. */
export const loadNewVersion: (error: unknown, mayLeave?: () => boolean) => Promise<boolean> = async () => false;
