// prettier-ignore
type SmallLetter =
  | 'a' | 'b' | 'c' | 'd' | 'e' | 'f' | 'g' | 'h' | 'i' | 'j' | 'k' | 'l' | 'm'
  | 'n' | 'o' | 'p' | 'q' | 'r' | 's' | 't' | 'u' | 'v' | 'w' | 'x' | 'y' | 'z';

/** A name that isn't in a catalogue and is sent as it is. It has a small letter, and catalogue keys have none. */
export type FreeName = `${string}${SmallLetter}${string}`;

/**
 * Properties by their catalogue keys: a misspelt key doesn't compile. No catalogue has a key for the code of an SMS,
 * because the app sends that code only to sign in.
 */
export type Properties<Key extends string> = { [Name in Key | FreeName]?: unknown };

type Catalogue = Record<string, string>;

export const nameOf = (catalogue: Catalogue, key: string) => (Object.hasOwn(catalogue, key) ? catalogue[key]! : key);

/** Replaces the catalogue's keys with its names. */
export const withNames = (catalogue: Catalogue, properties: object = {}) =>
  Object.fromEntries(Object.entries(properties).map(([key, value]) => [nameOf(catalogue, key), value as unknown]));

/** The entries of a catalogue that another catalogue has too. */
export const pick = <Names extends Catalogue, Key extends keyof Names>(catalogue: Names, ...keys: Key[]) =>
  Object.fromEntries(keys.map((key) => [key, catalogue[key]])) as Pick<Names, Key>;
