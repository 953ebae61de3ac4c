// prettier-ignore
type SmallLetter =
  | 'a' | 'b' | 'c' | 'd' | 'e' | 'f' | 'g' | 'h' | 'i' | 'j' | 'k' | 'l' | 'm'
  | 'n' | 'o' | 'p' | 'q' | 'r' | 's' | 't' | 'u' | 'v' | 'w' | 'x' | 'y' | 'z';

/** A name that stands in no catalogue and goes out as it is written. A catalogue key has no small letter in it. */
export type FreeName = `${string}${SmallLetter}${string}`;

/**
 * Properties by their catalogue keys: a misspelt one doesn't compile. No catalogue names the code that an SMS brings, for
 * it never leaves the app but to sign in.
 */
export type Properties<Key extends string> = { [Name in Key | FreeName]?: unknown };

type Catalogue = Record<string, string>;

export const nameOf = (catalogue: Catalogue, key: string) => (Object.hasOwn(catalogue, key) ? catalogue[key]! : key);

/** Puts the catalogue's names in the place of its keys. */
export const withNames = (catalogue: Catalogue, properties: object = {}) =>
  Object.fromEntries(Object.entries(properties).map(([key, value]) => [nameOf(catalogue, key), value as unknown]));

/** The entries of a catalogue that another one has too. */
export const pick = <Names extends Catalogue, Key extends keyof Names>(catalogue: Names, ...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, catalogue[key]])) as Pick<Names, Key>;
