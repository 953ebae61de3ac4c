export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Merges records, level by level. Any value that isn't a record replaces the former one as a whole. The given values aren't
 * changed, and parts that no source touches stay the very same.
 */
export const deeplyMergeObjects = <Target>(target: Target, ...sources: unknown[]): Target =>
  sources.reduce<Target>(mergeOne, target);

const mergeOne = <Target>(target: Target, source: unknown): Target => {
  if (!isObject(target) || !isObject(source)) return target;
  const values = Object.entries(source).map(([key, value]) => [
    key,
    isObject(value) ? mergeOne(target[key] || {}, value) : value,
  ]);
  return { ...target, ...Object.fromEntries(values) };
};
