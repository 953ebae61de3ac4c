import type { ReactNode } from 'react';
import type { TextProps, TextStyle } from 'react-native';

import { BOX_STYLES, type BoxStyleProps, boxUtilsStyle } from './boxStyle';
import { px, pxNumber, pxSides } from './px';
import { SpokenText } from './Spoken';
import { styleProps } from './styleProps';
import { type ColorName, colors, type Length } from './theme';
import { alignment, faceOfWeight, type TypographyType, TypographyStyles } from './typographyStyles';

type TextLook = {
  type?: TypographyType;
  /** A colour of the theme, by name. */
  color?: ColorName;
  /** Any colour; wins over `color`. */
  customColor?: string;
  weight?: number | string;
  align?: keyof typeof alignment;
  /** The largest width of the text. */
  width?: Length;
  size?: Length;
  margin?: Length;
  padding?: Length;
};

export type TypographyProps = TextProps & TextLook & BoxStyleProps;

export const Typography = (props: TypographyProps) => {
  const { look, rest } = splitTextProps(props);
  return (
    <SpokenText
      maxFontSizeMultiplier={Math.max(1, LARGEST_TEXT / look.fontSize)}
      {...rest}
      style={rest.style ? [look, rest.style] : look}
    >
      {keepAmounts(rest.children)}
    </SpokenText>
  );
};

/** Keeps "R$" and its number on the same line. */
export const keepAmounts = <Words extends ReactNode>(words: Words): Words =>
  (typeof words === 'string'
    ? words.replaceAll('R$ ', 'R$\u00A0')
    : Array.isArray(words)
      ? words.map(keepAmounts)
      : words) as Words;

/** Texts of normal size can double. Headings stop at this size: their words would break on a small phone. */
const LARGEST_TEXT = 32;

const textStyle = ({ type, color, weight, width, size, margin, padding, ...more }: TextLook & BoxStyleProps) => {
  const scale = TypographyStyles[type ?? 'body'] ?? TypographyStyles.body;
  return {
    color: more.customColor || colors[color ?? 'neutral_darkest'] || colors.neutral_darkest,
    maxWidth: px(width ?? '100%'),
    fontFamily: faceOfWeight(weight, scale.fontFamily),
    letterSpacing: scale.letterSpacing,
    lineHeight: scale.lineHeight,
    textAlign: alignment[more.align ?? 'left'],
    fontSize: pxNumber(size ?? scale.fontSize),
    ...(margin ? pxSides('margin', margin) : undefined),
    ...(padding ? pxSides('padding', padding) : undefined),
    ...boxUtilsStyle(more),
  } satisfies TextStyle;
};

const TEXT_LOOK: Record<keyof TextLook, true> = {
  type: true,
  color: true,
  customColor: true,
  weight: true,
  align: true,
  width: true,
  size: true,
  margin: true,
  padding: true,
};

const splitTextProps = styleProps({ ...BOX_STYLES, ...TEXT_LOOK }, textStyle);
