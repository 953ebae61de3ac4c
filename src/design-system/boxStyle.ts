import { StyleSheet, type ViewStyle } from 'react-native';

import { px } from './px';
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

const STYLE_NAMES: Record<keyof BoxStyleProps, keyof ViewStyle> = {
  bg: 'backgroundColor',
  flex: 'flex',
  flexDirection: 'flexDirection',
  flexGrow: 'flexGrow',
  justifyContent: 'justifyContent',
  alignItems: 'alignItems',
  flexShrink: 'flexShrink',
  flexBasis: 'flexBasis',
  flexWrap: 'flexWrap',
  h: 'height',
  w: 'width',
  minHeight: 'minHeight',
  minWidth: 'minWidth',
  maxWidth: 'maxWidth',
  borderRadius: 'borderRadius',
  borderTopLeftRadius: 'borderTopLeftRadius',
  borderTopRightRadius: 'borderTopRightRadius',
  borderBottomLeftRadius: 'borderBottomLeftRadius',
  borderBottomRightRadius: 'borderBottomRightRadius',
  borderColor: 'borderColor',
  borderWidth: 'borderWidth',
  opacity: 'opacity',
  position: 'position',
  top: 'top',
  right: 'right',
  bottom: 'bottom',
  left: 'left',
  zIndex: 'zIndex',
  m: 'margin',
  mt: 'marginTop',
  mb: 'marginBottom',
  ml: 'marginLeft',
  mr: 'marginRight',
  mx: 'marginHorizontal',
  my: 'marginVertical',
  p: 'padding',
  pt: 'paddingTop',
  pb: 'paddingBottom',
  pl: 'paddingLeft',
  pr: 'paddingRight',
  px: 'paddingHorizontal',
  py: 'paddingVertical',
};

const isShorthand = (name: string): name is keyof BoxStyleProps => Object.hasOwn(STYLE_NAMES, name);
const isGiven = (value: unknown) => value !== undefined && value !== null && value !== false && value !== '';

/** Parts a component's props into the shorthand ones, as one key of a style, and the rest. */
export const splitBoxProps = <Props extends object>(props: Props) => {
  const rest: Record<string, unknown> = {};
  const shorthand: Record<string, unknown> = {};
  let key = '';
  for (const name in props) {
    const value = props[name];
    if (!isShorthand(name)) rest[name] = value;
    else if (isGiven(value)) {
      shorthand[name] = value;
      key += `${name}:${value};`;
    }
  }
  return { key, shorthand: shorthand as BoxStyleProps, rest: rest as Omit<Props, keyof BoxStyleProps> };
};

export const toStyle = (shorthand: BoxStyleProps) => {
  const style: Record<string, unknown> = {};
  for (const name in shorthand) {
    const value = shorthand[name as keyof BoxStyleProps] as Length;
    style[STYLE_NAMES[name as keyof BoxStyleProps]] = name === 'opacity' ? Number(value) : px(value);
  }
  return style as ViewStyle;
};

const MOST_CACHED_STYLES = 2000;

/** Builds each different style once: screens draw the same few hundred over and over. */
export const cachedStyles = <Style extends ViewStyle>() => {
  const cache = new Map<string, Style>();
  return (key: string, build: () => Style) => {
    const known = cache.get(key);
    if (known) return known;
    if (cache.size >= MOST_CACHED_STYLES) cache.clear();
    const { style } = StyleSheet.create({ style: build() });
    cache.set(key, style as Style);
    return style as Style;
  };
};
