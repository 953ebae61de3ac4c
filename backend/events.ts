import { Hono } from 'hono';

import type { Backend } from './backend.ts';

type Event = { id: string; [field: string]: unknown };
type EventBatch = { user: object; device: object; batch: { events: Event[] } };

export const events = (backend: Backend) =>
  new Hono()
    /** Takes the records that would go to an outside service, and keeps them to be looked at. */
    .post('/events/:destination', async (context) => {
      const received = (backend.events[context.req.param('destination')] ??= []);
      received.push(...(await context.req.json<unknown[]>()));
      return context.json({}, 202);
    })
    /** The app's own events. One whose first answer got lost comes again, and counts once. */
    .post('/event-service/event/batch', async (context) => {
      const { user, device, batch } = await context.req.json<EventBatch>();
      const received = (backend.events.tarvio ??= []) as Event[];
      const known = new Set(received.map(({ id }) => id));
      for (const event of batch.events) if (!known.has(event.id)) received.push({ ...event, user, device });
      return context.json({}, 202);
    });
