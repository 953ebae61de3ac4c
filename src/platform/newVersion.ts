/** A phone has all files of its version, so there is nothing to load. */
export const loadNewVersion: (error: unknown, mayLeave?: () => boolean) => Promise<boolean> = async () => false;
