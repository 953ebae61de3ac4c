import { Hono } from 'hono';

import type { Backend } from './backend.ts';

/** The remote values by key. Each is sent as a text, whatever its type is here. */
export const remoteConfig = (backend: Backend) =>
  new Hono().get('/remote-config', (context) => {
    const texts = Object.entries(backend.db.remoteConfig).map(([key, value]) => [
      key,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]);
    return context.json(Object.fromEntries(texts));
  });
