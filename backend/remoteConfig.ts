import { Hono } from 'hono';

import type { Backend } from './backend.ts';

/** Remote values by key. What isn't set here has its default in the app. */
export const remoteConfig = (backend: Backend) =>
  new Hono().get('/remote-config', (context) => context.json(backend.db.remoteConfig));
