import { View, type ViewProps, type ViewStyle } from 'react-native';

import { type BoxStyleProps, cachedStyles, splitBoxProps, toStyle } from './boxStyle';

export type BoxProps = ViewProps & BoxStyleProps;

const styleOf = cachedStyles<ViewStyle>();

export const Box = (props: BoxProps) => {
  const { key, shorthand, rest } = splitBoxProps(props);
  if (!key) return <View {...rest} />;
  const style = styleOf(key, () => toStyle(shorthand));
  return <View {...rest} style={rest.style ? [style, rest.style] : style} />;
};
