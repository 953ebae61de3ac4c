/** Reads what a service has written. `null` stands for what was never filled in: it counts as absent. */
export const parseAnswer = (text: string): unknown => JSON.parse(text, withoutNull);

/** The value of a JSON text; null for no text and for any other. What a service wrote is read by `parseAnswer`. */
export const maybeJSONParse = (text?: string | null, parse: (text: string) => unknown = JSON.parse): unknown => {
  try {
    return parse(text ?? '');
  } catch {
    return null;
  }
};

/** Fields go, and so do the gaps that members of a list leave. */
const withoutNull = (_: string, value: unknown) => {
  if (value === null) return undefined;
  return Array.isArray(value) ? value.filter(() => true) : value;
};
