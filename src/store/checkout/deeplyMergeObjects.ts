export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Lays records over one another, level by level; anything but a record replaces what was there, whole. Nothing given is
 * changed, and what no source touches stays the very same value.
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
