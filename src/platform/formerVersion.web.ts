/** The former app ran on phones alone. */
export const deleteFormerVersion = async () => undefined;
