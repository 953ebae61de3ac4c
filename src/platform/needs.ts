/**
 * What an answer must hold, in the answer's own shape. A value is described by the name of its type, and a list by what
 * each member must hold. Fields that aren't named may be absent. A field named like `'name?'` may be absent too, but if it
 * is there, its contents are checked.
 */
export type Needs<Value> = Value extends string
  ? 'string'
  : Value extends number
    ? 'number'
    : Value extends boolean
      ? 'boolean'
      : Value extends readonly (infer Member)[]
        ? readonly [] | readonly [Needs<Member>]
        : { readonly [Field in keyof Value as Field | `${Field & string}?`]?: Needs<NonNullable<Value[Field]>> };

/** The path to the first part that an answer lacks, or `undefined` if nothing is missing. */
export const findMissing = (value: unknown, needs: unknown, place = 'body'): string | undefined => {
  if (needs === undefined) return undefined;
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
