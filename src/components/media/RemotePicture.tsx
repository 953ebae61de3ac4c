import { type ImageStyle, type StyleProp } from 'react-native';

import { appConfig } from '@/config/appConfig';
import { Picture } from '@/design-system/Picture';

export type RemotePictureProps = {
  path: string;
  width?: number | `${number}%`;
  height?: number | `${number}%`;
  /** The text for a screen reader. A decorative picture has none. */
  label?: string;
  style?: StyleProp<ImageStyle>;
};

/** A picture from the asset host. */
export const RemotePicture = ({ path, width, height, label, style }: RemotePictureProps) => (
  <Picture
    source={{ uri: appConfig.cdnUrl + path }}
    style={[{ width, height, resizeMode: 'contain' }, style]}
    aria-label={label}
    accessible={Boolean(label)}
  />
);
