import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** Whose documents the person may use in the app, after a check of the owner's face. */
export const permissions = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/permissions-manager-service/*', signedIn(backend))
    .get('/permissions-manager-service/v1/permissions', (context) =>
      context.json(backend.db.permissions[context.var.user.id] ?? []),
    );
