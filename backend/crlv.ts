import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The digital documents of a person's vehicles. */
export const crlv = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/v2/me/*', signedIn(backend))
    .get('/v2/me/ecrlvs', (context) => context.json(backend.db.crlvs[context.var.user.id] ?? []));
