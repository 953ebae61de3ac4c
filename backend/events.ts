import { Hono } from 'hono';

import type { Backend } from './backend.ts';

type Event = { id: string; [field: string]: unknown };
type AnalyticsEvent = { insert_id: string; user_id?: string; device_id?: string };
type EventBatch = { user: object; device: object; batch: { events: Event[] } };

export const events = (backend: Backend) =>
  new Hono()
    /** Takes the records for an outside service, and keeps them for a look. */
    .post('/events/:destination', async (context) => {
      const received = (backend.events[context.req.param('destination')] ??= []);
      received.push(...(await context.req.json<unknown[]>()));
      return context.json({}, 202);
    })
    /** The same, in the form of the product analytics' maker. A record that comes twice counts once. */
    .post('/2/httpapi', async (context) => {
      const received = (backend.events.amplitude ??= []) as AnalyticsEvent[];
      const { api_key: key, events: sent } = await context.req.json<{ api_key?: string; events: AnalyticsEvent[] }>();
      if (!key || !sent.every((event) => event.user_id ?? event.device_id)) return context.json({ code: 400 }, 400);
      const known = new Set(received.map((event) => event.insert_id));
      received.push(...sent.filter((event) => !known.has(event.insert_id)));
      return context.json({ code: 200 });
    })
    /** The same for a crash report. It comes in lines: one for the envelope, then two for each item in it. */
    .post('/api/:project/envelope/', async (context) => {
      const [, ...things] = (await context.req.text()).trim().split('\n');
      const received = (backend.events.sentry ??= []);
      things.forEach((line, index) => {
        if (index % 2 === 0 && JSON.parse(line).type === 'event') received.push(JSON.parse(things[index + 1]!));
      });
      return context.json({});
    })
    /** The app's own events. If the first answer got lost, an event comes again, and counts once. */
    .post('/event-service/event/batch', async (context) => {
      const { user, device, batch } = await context.req.json<EventBatch>();
      const received = (backend.events.tarvio ??= []) as Event[];
      const known = new Set(received.map(({ id }) => id));
      for (const event of batch.events) if (!known.has(event.id)) received.push({ ...event, user, device });
      return context.json({}, 202);
    });
