/** Reads an answer of a service. Services write `null` for values that were never filled in, so it counts as absent. */
export const parseAnswer = (text: string): unknown => JSON.parse(text, withoutNull);

/** The value of a JSON text, or null if there is no text or it isn't JSON. For answers of services, pass `parseAnswer`. */
export const maybeJSONParse = (text?: string | null, parse: (text: string) => unknown = JSON.parse): unknown => {
  try {
    return parse(text ?? '');
  } catch {
    return null;
  }
};

/** Removes `null` fields. In lists it also closes the gaps that `null` members leave. */
const withoutNull = (_: string, value: unknown) => {
  if (value === null) return undefined;
  return Array.isArray(value) ? value.filter(() => true) : value;
};
