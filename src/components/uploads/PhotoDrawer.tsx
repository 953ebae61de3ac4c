import { type ReactNode, useState } from 'react';

import { Drawer, type IconName } from '@/design-system';
import { devicePermissions } from '@/platform/devicePermissions';
import type { CameraSide } from '@/platform/PhotoCamera';
import type { PickedFile } from '@/platform/pickFile';

import { PhotoLayer } from './PhotoLayer';
import { UploadGuide } from './PickerDrawer';

export type PhotoDrawerProps = {
  isVisible: boolean;
  handleCloseDrawer: () => void;
  icon: IconName;
  title: string;
  /** Explains how to take the photo. */
  children: ReactNode;
  side: CameraSide;
  setPhoto: (photo: PickedFile) => void;
};

/** Explains what a photo should look like, and opens the camera. The photo is accepted only with its location. */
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

/** If the person allows only the approximate location, that counts as a refusal too. */
const REFUSED =
  'Por favor, conceda permissões de localização e câmera para usar este recurso. A localização deve ser a precisa, não a aproximada.';

/**
 * Asks for both permissions, one after the other. Even if the person refuses the first, they can still change that later.
 */
const mayTakePhotos = async () => {
  const place = await devicePermissions.location().catch(() => 'denied');
  const camera = await devicePermissions.camera().catch(() => 'denied');
  return place !== 'denied' && camera !== 'denied';
};
