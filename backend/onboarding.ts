import { Hono } from 'hono';

import type { Backend } from './backend.ts';

export const onboarding = (backend: Backend) =>
  new Hono().get('/onboarding/value-proposition', (context) => context.json({ onboarding: backend.db.onboarding }));
