import type { DimensionValue } from 'react-native';

import type { Length } from './theme';

const IN_PIXELS = /^(-?\d*\.?\d+)px$/;

/** "16px" as the number 16; numbers, percentages and "auto" as they come. */
export const px = (length: Length): DimensionValue => {
  if (typeof length === 'number') return length;
  const pixels = IN_PIXELS.exec(length)?.[1];
  return pixels === undefined ? (length as DimensionValue) : Number(pixels);
};

/** A length that is known to be in pixels, for styles that take only numbers. */
export const pxNumber = (length: Length) => Number.parseFloat(String(length));

/** "8px 16px" as the four sides of a margin or padding, read as a style sheet would. */
export const pxSides = (kind: 'margin' | 'padding', lengths: Length) => {
  const [top = '0px', right = top, bottom = top, left = right] = String(lengths).trim().split(/\s+/);
  const side = (length: string) => px(/^\d+$/.test(length) ? Number(length) : length);
  return {
    [`${kind}Top`]: side(top),
    [`${kind}Right`]: side(right),
    [`${kind}Bottom`]: side(bottom),
    [`${kind}Left`]: side(left),
  };
};
