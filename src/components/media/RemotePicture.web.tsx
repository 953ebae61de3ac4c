import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';

import { appConfig } from '@/config/appConfig';

import type { RemotePictureProps } from './RemotePicture';

/** The browser's own picture element, also for vector pictures. If a picture doesn't load, its place stays empty. */
export const RemotePicture = ({ path, width, height, label = '', style }: RemotePictureProps) => (
  <img
    src={appConfig.cdnUrl + path}
    alt={label}
    style={{ width, height, objectFit: 'contain', ...(StyleSheet.flatten(style) as CSSProperties) }}
    onError={({ currentTarget }) => (currentTarget.style.visibility = 'hidden')}
  />
);
