import type * as catalogue from './events';

type Texts<Table> = Table extends string ? Table : { [Key in keyof Table]: Texts<Table[Key]> }[keyof Table];

/** Every event name of the catalogue, written out: a misspelt one fails the type check. */
export type FirebaseEventName = Extract<Texts<typeof catalogue>, `app_${string}`>;
