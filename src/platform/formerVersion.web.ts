/** The former app ran only on phones. */
export const deleteFormerVersion = async () => undefined;
