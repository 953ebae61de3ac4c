import type { glyphs, marks } from './glyphs';

/** A filled shape on a grid of its own. */
export type Mark = { width: number; height: number; path: string };

export type IconName = keyof typeof glyphs | keyof typeof marks;

/**
 * What can be drawn by now. The drawings are many and the first screen shows none, yet its buttons can draw them: they
 * come with `@/design-system`, which every later screen loads.
 */
export const iconSet: { [Name in IconName]?: string | Mark } = {};

export const addIcons = (drawings: typeof iconSet) => void Object.assign(iconSet, drawings);
