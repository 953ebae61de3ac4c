import { View, type ViewProps } from 'react-native';

import { type BoxStyleProps, splitBoxProps } from './boxStyle';

export type BoxProps = ViewProps & BoxStyleProps;

export const Box = (props: BoxProps) => {
  const { look, rest } = splitBoxProps(props);
  return <View {...rest} style={rest.style ? [look, rest.style] : look} />;
};
