import { SvgUri } from 'react-native-svg';

import { appConfig } from '@/config/appConfig';

import type { RemotePictureProps } from './RemotePicture';

/** A vector picture from the asset host. */
export const RemoteSvg = ({ path, width, height, label }: RemotePictureProps) => (
  <SvgUri
    uri={appConfig.cdnUrl + path}
    width={width}
    height={height}
    accessible={Boolean(label)}
    accessibilityLabel={label}
  />
);
