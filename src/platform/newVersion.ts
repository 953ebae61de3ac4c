/** A phone has all files of its version. */
export const loadNewVersion: (error: unknown) => Promise<boolean> = async () => false;
