/** A record whose keys, in upper case, are also its values. */
export const members = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key };
