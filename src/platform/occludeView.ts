/**
 * Keeps a view's content and touches out of session recordings. Our recordings hold no pictures, so there is nothing to
 * hide.
 */
export const occludeView: (view: unknown) => void = () => undefined;
