import { Text, type TextProps, type TextStyle } from 'react-native';

import { type BoxStyleProps, cachedStyles, splitBoxProps, toStyle } from './boxStyle';
import { px, pxNumber, pxSides } from './px';
import { type ColorName, colors, type Length } from './theme';
import { alignment, faceOfWeight, type TypographyType, TypographyStyles } from './typographyStyles';

type TextLook = {
  type?: TypographyType;
  color?: ColorName;
  customColor?: string;
  weight?: number | string;
  align?: keyof typeof alignment;
  width?: Length;
  size?: Length;
  margin?: Length;
  padding?: Length;
};

export type TypographyProps = TextProps & TextLook & BoxStyleProps;

const styleOf = cachedStyles<TextStyle>();

export const Typography = (props: TypographyProps) => {
  const { key, shorthand, rest } = splitBoxProps(props);
  const { type, color, customColor, weight, align, width, size, margin, padding, style, ...text } = rest;
  const look = { type, color, customColor, weight, align, width, size, margin, padding };
  const own = styleOf(`${Object.values(look).join('|')}|${key}`, () => ({ ...lookStyle(look), ...toStyle(shorthand) }));
  return <Text {...text} style={style ? [own, style] : own} />;
};

const lookStyle = (look: TextLook): TextStyle => {
  const scale = TypographyStyles[look.type ?? 'body'];
  return {
    color: look.customColor || colors[look.color ?? 'neutral_darkest'],
    maxWidth: px(look.width ?? '100%'),
    fontFamily: look.weight && String(look.weight) !== '400' ? faceOfWeight(look.weight) : scale.fontFamily,
    letterSpacing: scale.letterSpacing,
    lineHeight: scale.lineHeight,
    textAlign: alignment[look.align ?? 'left'],
    fontSize: pxNumber(look.size ?? scale.fontSize),
    ...(look.margin ? pxSides('margin', look.margin) : undefined),
    ...(look.padding ? pxSides('padding', look.padding) : undefined),
  };
};
