import { StyleSheet, type ViewStyle } from 'react-native';

const MOST_KEPT_STYLES = 2000;

export const isGiven = (value: unknown) => value !== undefined && value !== null && value !== false && value !== '';

/**
 * Splits a component's props into one style and the other props. Screens draw the same few hundred styles again and again,
 * so each is built once.
 */
export const styleProps = <Look extends object, Style extends ViewStyle>(
  names: Record<keyof Look, unknown>,
  build: (look: Look) => Style,
) => {
  const kept = new Map<string, Style>();
  const isLook = new Set(Object.keys(names));

  return <Props extends Look>(props: Props) => {
    const rest: Record<string, unknown> = {};
    let key = '';
    for (const name in props) {
      const value = props[name];
      if (!isLook.has(name)) rest[name] = value;
      else if (isGiven(value)) key += `${name}:${value};`;
    }
    let look = kept.get(key);
    if (!look) {
      if (kept.size >= MOST_KEPT_STYLES) kept.clear();
      look = StyleSheet.create({ look: build(props) }).look as Style;
      kept.set(key, look);
    }
    return { look, rest: rest as Omit<Props, keyof Look> };
  };
};
