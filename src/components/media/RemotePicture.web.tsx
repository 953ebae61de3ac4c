import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';

import { appConfig } from '@/config/appConfig';
import { useTries } from '@/design-system/useTries';

import type { RemotePictureProps } from './RemotePicture';

/** The browser's own picture element, also for vector pictures. If a picture doesn't load, its place stays empty. */
export const RemotePicture = ({ path, width, height, label = '', style }: RemotePictureProps) => {
  const { tries, fail } = useTries();
  return (
    <img
      key={tries}
      src={appConfig.cdnUrl + path}
      alt={label}
      // As on phones, texts beside it don't get its room, not even before it has loaded.
      style={{ width, height, flexShrink: 0, objectFit: 'contain', ...(StyleSheet.flatten(style) as CSSProperties) }}
      onError={(event) => {
        event.currentTarget.style.visibility = 'hidden';
        fail(event);
      }}
    />
  );
};
