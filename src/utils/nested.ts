export const isNullish = (value: unknown): value is null | undefined => value === null || value === undefined;

/** The value at a path such as `items[0].name`, or `undefined` if the path ends early. */
export const getDeepVal = (record: unknown, path: string) =>
  (path.match(/[^.[\]"']+/g) ?? []).reduce<unknown>(
    (value, step) => (value as Record<string, unknown> | null | undefined)?.[step] ?? undefined,
    record ?? undefined,
  );
