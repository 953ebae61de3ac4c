import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The cards that people saved while they paid. */
export const savedCards = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/v2/me/creditcard/tokens', signedIn(backend))
    .use('/v2/me/:phone/creditcard/:digits/tokens', signedIn(backend))
    .get('/v2/me/creditcard/tokens', (context) => context.json(backend.db.savedCards[context.var.user.id] ?? []))
    .delete('/v2/me/:phone/creditcard/:digits/tokens', (context) => {
      const { id } = context.var.user;
      const { phone, digits } = context.req.param();
      const others = (backend.db.savedCards[id] ?? []).filter(
        ({ userPhone, cardLastDigits }) => userPhone !== phone || cardLastDigits !== digits,
      );
      if (others.length === (backend.db.savedCards[id] ?? []).length) {
        return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      }
      backend.db.savedCards[id] = others;
      return context.json({});
    });
