import { Hono } from 'hono';

import type { Backend } from './backend.ts';

/** Takes what would go to an outside analytics service, and keeps it to be looked at. */
export const events = (backend: Backend) =>
  new Hono().post('/events/:destination', async (context) => {
    const received = (backend.events[context.req.param('destination')] ??= []);
    received.push(await context.req.json());
    return context.json({}, 202);
  });
