/** Browsers don't ask, and the app follows nobody there. */
export const requestTrackingConsent = async () => undefined;
