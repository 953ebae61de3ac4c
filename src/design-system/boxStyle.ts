import type { ViewStyle } from 'react-native';

import { px } from './px';
import { isGiven, styleProps } from './styleProps';
import type { Length } from './theme';

/** The shorthand props that every box, text and button takes. */
export type BoxStyleProps = {
  bg?: string;
  flex?: number;
  flexDirection?: ViewStyle['flexDirection'];
  flexGrow?: number;
  justifyContent?: ViewStyle['justifyContent'];
  alignItems?: ViewStyle['alignItems'];
  flexShrink?: number;
  flexBasis?: Length;
  flexWrap?: ViewStyle['flexWrap'];
  h?: Length;
  w?: Length;
  minHeight?: Length;
  minWidth?: Length;
  maxWidth?: Length;
  borderRadius?: Length;
  borderTopLeftRadius?: Length;
  borderTopRightRadius?: Length;
  borderBottomLeftRadius?: Length;
  borderBottomRightRadius?: Length;
  borderColor?: string;
  borderWidth?: number;
  opacity?: number | string;
  position?: 'absolute' | 'relative';
  top?: Length;
  right?: Length;
  bottom?: Length;
  left?: Length;
  zIndex?: number;
  m?: Length;
  mt?: Length;
  mb?: Length;
  ml?: Length;
  mr?: Length;
  mx?: Length;
  my?: Length;
  p?: Length;
  pt?: Length;
  pb?: Length;
  pl?: Length;
  pr?: Length;
  px?: Length;
  py?: Length;
};

type StyleName = keyof ViewStyle;
type Sides = [StyleName, StyleName, StyleName, StyleName];

const MARGINS: Sides = ['marginTop', 'marginRight', 'marginBottom', 'marginLeft'];
const PADDINGS: Sides = ['paddingTop', 'paddingRight', 'paddingBottom', 'paddingLeft'];
const [marginTop, marginRight, marginBottom, marginLeft] = MARGINS;
const [paddingTop, paddingRight, paddingBottom, paddingLeft] = PADDINGS;

/** The styles that each prop sets. A later prop wins over an earlier one, so a single side wins over the whole. */
export const BOX_STYLES: Record<keyof BoxStyleProps, StyleName[]> = {
  bg: ['backgroundColor'],
  flex: ['flex'],
  flexDirection: ['flexDirection'],
  flexGrow: ['flexGrow'],
  justifyContent: ['justifyContent'],
  alignItems: ['alignItems'],
  flexShrink: ['flexShrink'],
  flexBasis: ['flexBasis'],
  flexWrap: ['flexWrap'],
  h: ['height'],
  w: ['width'],
  minHeight: ['minHeight'],
  minWidth: ['minWidth'],
  maxWidth: ['maxWidth'],
  borderRadius: ['borderRadius'],
  borderTopLeftRadius: ['borderTopLeftRadius'],
  borderTopRightRadius: ['borderTopRightRadius'],
  borderBottomLeftRadius: ['borderBottomLeftRadius'],
  borderBottomRightRadius: ['borderBottomRightRadius'],
  borderColor: ['borderColor'],
  borderWidth: ['borderWidth'],
  opacity: ['opacity'],
  position: ['position'],
  top: ['top'],
  right: ['right'],
  bottom: ['bottom'],
  left: ['left'],
  zIndex: ['zIndex'],
  m: MARGINS,
  mx: [marginLeft, marginRight],
  my: [marginTop, marginBottom],
  mt: [marginTop],
  mb: [marginBottom],
  ml: [marginLeft],
  mr: [marginRight],
  p: PADDINGS,
  px: [paddingLeft, paddingRight],
  py: [paddingTop, paddingBottom],
  pt: [paddingTop],
  pb: [paddingBottom],
  pl: [paddingLeft],
  pr: [paddingRight],
};

/** The shorthand props as a style. */
export const boxUtilsStyle = (props: BoxStyleProps) => {
  const style: Record<string, unknown> = {};
  for (const [name, targets] of Object.entries(BOX_STYLES)) {
    const value = props[name as keyof BoxStyleProps];
    if (!isGiven(value)) continue;
    for (const target of targets) style[target] = target === 'opacity' ? Number(value) : px(value as Length);
  }
  return style as ViewStyle;
};

export const splitBoxProps = styleProps(BOX_STYLES, boxUtilsStyle);
