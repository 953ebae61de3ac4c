import { theme } from './theme';

const { fontSizes, fonts } = theme.typography;
const { black, medium, regular } = fonts.roboto;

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

/** Each weight has a face of its own: a weight asked of one face would be faked, or fall back to another family. */
export const faceOfWeight = (weight: number | string) => {
  const value = weight === 'bold' ? 700 : Number(weight) || 400;
  if (value >= 800) return fonts.roboto.black;
  if (value >= 600) return fonts.roboto.bold;
  if (value >= 500) return fonts.roboto.medium;
  if (value >= 400) return fonts.roboto.regular;
  return value >= 200 ? fonts.roboto.light : fonts.roboto.thin;
};
