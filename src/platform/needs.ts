/**
 * What an answer must hold to be of use, in the answer's own shape: a value by the name of its type, a list by what each of
 * its members must hold. Whatever isn't named may be absent; so may `'name?'`, but what it holds is looked at.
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

/** The way to the first thing that an answer lacks; nothing where all is there. */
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
