import { SvgUri } from 'react-native-svg';

import { appConfig } from '@/config/appConfig';
import { useTries } from '@/design-system/useTries';

import type { RemotePictureProps } from './RemotePicture';

/** A vector picture from the asset host. */
export const RemoteSvg = ({ path, width, height, label }: RemotePictureProps) => {
  const { tries, fail } = useTries();
  return (
    <SvgUri
      key={tries}
      uri={appConfig.cdnUrl + path}
      width={width}
      height={height}
      accessible={Boolean(label)}
      accessibilityLabel={label}
      onError={fail}
    />
  );
};
