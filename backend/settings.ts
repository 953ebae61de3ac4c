import { Hono } from 'hono';

import type { Backend } from './backend.ts';

/** Tells whether this version of the app must or may be updated. */
export const settings = (backend: Backend) =>
  new Hono().get('/settings/check/update', (context) => context.json(backend.db.appUpdate));
