import { Hono } from 'hono';

import type { Backend } from './backend.ts';

/** Plays the phone's parts that a browser and a test don't have. */
export const device = (backend: Backend) =>
  new Hono()
    // What comes of the picture is written into it, for the permissions service alone to read.
    .post('/device/selfie', (context) =>
      context.json(
        backend.db.nextSelfie === 'CAMERA'
          ? { objResult: { name: 'CameraError', message: 'A câmera não abriu' } }
          : { encrypted: Buffer.from(`rosto ${backend.db.nextSelfie}`).toString('base64') },
      ),
    );
