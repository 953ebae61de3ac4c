/**
 * What an answer must hold, in the answer's own shape. A value is described by the name of its type, and a list by what
 * each member must hold. Fields that aren't named may be absent. A field named like `'name?'` may be absent too, but if it
 * is there, its contents are checked.
 *
 * Some services write numbers as texts, such as "101". Where the app needs a 'number', it also takes such a text and gets a
 * number. 'number?' does the same for a value that the app can do without, and checks nothing. 'string?' makes a text of a
 * number, such as a phone's.
 */
export type Needs<Value> = Value extends string
  ? 'string' | 'string?'
  : Value extends number
    ? 'number' | 'number?'
    : Value extends boolean
      ? 'boolean'
      : Value extends readonly (infer Member)[]
        ? readonly [] | readonly [Needs<Member>]
        : { readonly [Field in keyof Value as Field | `${Field & string}?`]?: Needs<NonNullable<Value[Field]>> };

/** The path to the first part that an answer lacks, or `undefined` if nothing is missing. */
export const findMissing = (value: unknown, needs: unknown, place = 'body'): string | undefined => {
  if (needs === undefined || needs === 'number?' || needs === 'string?') return undefined;
  if (typeof needs === 'string') return typeof value === needs ? undefined : place;
  if (typeof value !== 'object' || value === null || Array.isArray(value) !== Array.isArray(needs)) return place;
  const wanted = Array.isArray(needs) ? Object.keys(value).map((index) => [index, needs[0]]) : Object.entries(needs!);
  for (const [name, need] of wanted) {
    const field = name.replace('?', '');
    const found: unknown = value[field as keyof typeof value];
    const missing = found === undefined && field !== name ? undefined : findMissing(found, need, `${place}.${field}`);
    if (missing) return missing;
  }
  return undefined;
};

/** Makes numbers of texts, and texts of numbers, where the app needs them. It changes and returns the answer. */
export const asNeeded = <Value>(value: Value, needs: unknown): Value => {
  if (needs === 'number' || needs === 'number?') return (isNumeric(value) ? Number(value) : value) as Value;
  if (needs === 'string?') return (typeof value === 'number' ? String(value) : value) as Value;
  if (typeof needs !== 'object' || typeof value !== 'object' || !value) return value;
  const fields = value as Record<string, unknown>;
  for (const name of Object.keys(Array.isArray(needs) ? value : needs!)) {
    const field = name.replace('?', '');
    const need: unknown = Array.isArray(needs) ? needs[0] : needs![name as keyof typeof needs];
    if (field in fields) fields[field] = asNeeded(fields[field], need);
  }
  return value;
};

/** Longer ones would lose digits. */
const isNumeric = (value: unknown) => typeof value === 'string' && /^-?\d{1,15}(\.\d+)?$/.test(value);
