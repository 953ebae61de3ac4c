import { lazy, Suspense, useEffect } from 'react';

import { CameraFrame } from '@/components/media/CameraFrame';
import { Box } from '@/design-system';
import { usePersonState } from '@/platform/personState';
import { cancelReading, openReading } from '@/platform/qrCodeReader';

const CodeCamera = lazy(async () => ({ default: (await import('@/platform/CodeCamera')).CodeCamera }));

/** Covers the screen with the camera while the app waits for a code. */
export const QrReader = () => {
  const reading = usePersonState(openReading);
  // If a link opens another screen meanwhile, the camera must not open by itself at the next visit.
  useEffect(() => cancelReading, []);
  if (!reading) return null;

  return (
    <CameraFrame
      label="Leitor de QR Code"
      hint="Aponte a câmera para o QR Code no verso da CNH"
      onClose={cancelReading}
    >
      <Suspense fallback={<Box flex={1} />}>
        <CodeCamera onRead={reading.read} onError={reading.fail} />
      </Suspense>
    </CameraFrame>
  );
};
