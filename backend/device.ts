import { Hono } from 'hono';

import type { Backend } from './backend.ts';

/** Plays the parts of a phone that a browser and a test don't have. */
export const device = (backend: Backend) =>
  new Hono()
    // The result of the check is written into the picture. Only the permissions service reads it.
    .post('/device/selfie', (context) =>
      context.json(
        backend.db.nextSelfie === 'CAMERA'
          ? { objResult: { name: 'CameraError', message: 'A câmera não abriu' } }
          : { encrypted: Buffer.from(`rosto ${backend.db.nextSelfie}`).toString('base64') },
      ),
    );
