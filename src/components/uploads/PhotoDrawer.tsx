import { type ReactNode, useState } from 'react';

import { Drawer, type IconName } from '@/design-system';
import { devicePermissions } from '@/platform/devicePermissions';
import type { CameraSide } from '@/platform/PhotoCamera';
import type { PickedFile } from '@/platform/pickFile';

import { PhotoLayer } from './PhotoLayer';
import { UploadGuide } from './PickerDrawer';

type PhotoDrawerProps = {
  isVisible: boolean;
  handleCloseDrawer: () => void;
  icon: IconName;
  title: string;
  /** How to take the photo. */
  children: ReactNode;
  side: CameraSide;
  setPhoto: (photo: PickedFile) => void;
};

/** Says how a photo should be, and opens the camera for it. It counts only with the place where it was taken. */
export const PhotoDrawer = ({ isVisible, handleCloseDrawer, ...content }: PhotoDrawerProps) => (
  <Drawer isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label={content.title}>
    <Content {...content} handleCloseDrawer={handleCloseDrawer} />
  </Drawer>
);

const Content = ({ title, side, setPhoto, handleCloseDrawer, ...guide }: Omit<PhotoDrawerProps, 'isVisible'>) => {
  const [stage, setStage] = useState<'guide' | 'asking' | 'refused' | 'camera'>('guide');

  const open = async () => {
    setStage('asking');
    setStage((await mayTakePhotos()) ? 'camera' : 'refused');
  };

  return (
    <>
      <UploadGuide
        {...guide}
        title={stage === 'refused' ? 'Permissão Necessária' : title}
        problem={stage === 'refused' ? REFUSED : undefined}
        isBusy={stage === 'asking'}
        onPress={open}
        onClose={handleCloseDrawer}
      />
      {stage === 'camera' && (
        <PhotoLayer
          title={title}
          side={side}
          onClose={() => setStage('guide')}
          onPhoto={(photo) => {
            setPhoto(photo);
            handleCloseDrawer();
          }}
        />
      )}
    </>
  );
};

/** Who allows only the approximate place has refused, too. */
const REFUSED =
  'Por favor, conceda permissões de localização e câmera para usar este recurso. A localização deve ser a precisa, não a aproximada.';

/** One question after the other, and both of them: a refusal of the first can still be taken back. */
const mayTakePhotos = async () => {
  const place = await devicePermissions.location().catch(() => 'denied');
  const camera = await devicePermissions.camera().catch(() => 'denied');
  return place !== 'denied' && camera !== 'denied';
};
