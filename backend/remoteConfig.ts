import { Hono } from 'hono';

import type { Backend } from './backend.ts';

/** Remote values by key. Each travels as a text, whatever it is written as here. */
export const remoteConfig = (backend: Backend) =>
  new Hono().get('/remote-config', (context) => {
    const texts = Object.entries(backend.db.remoteConfig).map(([key, value]) => [
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]);
    return context.json(Object.fromEntries(texts));
  });
