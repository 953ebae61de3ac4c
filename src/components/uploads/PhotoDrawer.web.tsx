import { useRef } from 'react';

import { Drawer } from '@/design-system';

import type { PhotoDrawerProps } from './PhotoDrawer';
import { UploadGuide } from './PickerDrawer';

/**
 * The press on the button itself opens the device's own camera. Some milliseconds later, Safari would refuse that. Without
 * a camera, the person chooses a photo.
 */
export const PhotoDrawer = ({ isVisible, handleCloseDrawer, side, setPhoto, ...guide }: PhotoDrawerProps) => {
  const field = useRef<HTMLInputElement>(null);
  return (
    <Drawer isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label={guide.title}>
      <UploadGuide {...guide} isBusy={false} onPress={() => field.current?.click()} onClose={handleCloseDrawer} />
      <input
        ref={field}
        type="file"
        accept="image/jpeg,image/png"
        capture={side === 'front' ? 'user' : 'environment'}
        hidden
        onChange={({ currentTarget: { files } }) => {
          const [photo] = files ?? [];
          if (!photo) return;
          setPhoto({ uri: URL.createObjectURL(photo), type: photo.type, size: photo.size });
          handleCloseDrawer();
        }}
      />
    </Drawer>
  );
};
