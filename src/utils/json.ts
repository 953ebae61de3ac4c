/** The value of a JSON text; null for no text and for any other. */
export const maybeJSONParse = (text?: string | null): unknown => {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return null;
  }
};
