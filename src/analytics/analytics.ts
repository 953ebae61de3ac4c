type Properties = Record<string, unknown>;

/**
 * The senders of every outside analytics service. Events and properties are named by their catalogue keys, so that the
 * catalogues themselves stay out of the first bundle. Nobody waits for a sender, and none of them fails.
 */

export const logEvent = (_key: string, _properties?: Properties) => undefined;

export const sendEvent = (_event: string, _properties?: Properties) => undefined;
export const setUserId = (_id: string) => undefined;
export const setUserProperties = (_properties: Properties) => undefined;

export const sendEventBraze = (_event: string, _properties?: Properties) => undefined;
export const setUserPropertiesBraze = (_name: string, _value: unknown) => undefined;

export const sendEventFirebase = (_event: string, _parameters?: Properties) => undefined;
export const sendUserPropertyToFirebase = (_name: string, _value: unknown) => undefined;

export const setUxcamUserId = (_id: string) => undefined;
export const setUxcamUserProperties = (_name: string, _value: unknown) => undefined;

export const logTarvioEvent = (_event: string, _properties?: Properties) => undefined;
