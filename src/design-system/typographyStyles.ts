import { theme } from './theme';

const { fontSizes, fonts } = theme.typography;
const { black, bold, medium, regular } = fonts.roboto;

/** The type scale. */
export const TypographyStyles = {
  h1: { fontSize: fontSizes.font_size_h1, fontFamily: black, letterSpacing: 0, lineHeight: 53.2 },
  h2: { fontSize: fontSizes.font_size_h2, fontFamily: black, letterSpacing: 0, lineHeight: 38.4 },
  subtitle1: { fontSize: fontSizes.font_size_sub1, fontFamily: black, letterSpacing: 1, lineHeight: 28.8 },
  subtitle2: { fontSize: fontSizes.font_size_sub2, fontFamily: black, letterSpacing: 0.5, lineHeight: 20 },
  button: { fontSize: fontSizes.font_size_button, fontFamily: medium, letterSpacing: 0.5, lineHeight: 24 },
  body: { fontSize: fontSizes.font_size_body1, fontFamily: regular, letterSpacing: 1, lineHeight: 24 },
  body2: { fontSize: fontSizes.font_size_body2, fontFamily: regular, letterSpacing: 0.25, lineHeight: 18.62 },
  bodyText: { fontSize: fontSizes.font_size_body2, fontFamily: regular, letterSpacing: 0.25, lineHeight: undefined },
  caption: { fontSize: fontSizes.font_size_caption, fontFamily: regular, letterSpacing: 0.8, lineHeight: 15.96 },
} as const;

export type TypographyType = keyof typeof TypographyStyles;

export const alignment = { left: 'left', center: 'center', right: 'right' } as const;

const HEAVINESS = { [regular]: 400, [medium]: 500, [bold]: 700, [black]: 900 };

/**
 * Each weight is a font of its own. If a font were asked for another weight, the system would fake it or take another
 * family. `weight` makes a text heavier than its type, never lighter.
 */
export const faceOfWeight = (weight: number | string | undefined, face: keyof typeof HEAVINESS) => {
  const wanted = weight === 'bold' ? 700 : Number(weight ?? 400);
  if (!(wanted > HEAVINESS[face])) return face;
  if (wanted >= 800) return black;
  return wanted >= 600 ? bold : medium;
};
