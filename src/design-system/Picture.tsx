import { Image, type ImageProps } from 'react-native';

import { useTries } from './useTries';

/** An `Image` that is asked for again if there was no connection. */
export const Picture = ({ onError, ...props }: ImageProps) => {
  const { tries, fail } = useTries();
  return (
    <Image
      key={tries}
      {...props}
      onError={(event) => {
        fail(event);
        onError?.(event);
      }}
    />
  );
};
