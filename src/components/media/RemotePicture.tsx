import { Image, type ImageStyle, type StyleProp } from 'react-native';

import { appConfig } from '@/config/appConfig';

export type RemotePictureProps = {
  path: string;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  /** What it says to somebody who can't see it; none for decoration. */
  label?: string;
  style?: StyleProp<ImageStyle>;
};

/** A picture of the asset host. */
export const RemotePicture = ({ path, width, height, label, style }: RemotePictureProps) => (
  <Image
    source={{ uri: appConfig.cdnUrl + path }}
    style={[{ width, height, resizeMode: 'contain' }, style]}
    aria-label={label}
    accessible={Boolean(label)}
  />
);
