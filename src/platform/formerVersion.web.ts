/** Earlier versions ran on phones alone. */
export const deleteFormerVersion = async () => undefined;
