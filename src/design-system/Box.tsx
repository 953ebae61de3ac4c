import type { ViewProps } from 'react-native';

import { type BoxStyleProps, splitBoxProps } from './boxStyle';
import { SpokenView } from './Spoken';

export type BoxProps = ViewProps & BoxStyleProps;

export const Box = (props: BoxProps) => {
  const { look, rest } = splitBoxProps(props);
  return <SpokenView {...rest} style={rest.style ? [look, rest.style] : look} />;
};
