import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';

import type { Backend, PushMessage } from './backend.ts';

/** The stream that an app listens to for the messages of its topics. */
export const push = (backend: Backend) =>
  new Hono().get('/push', (context) => {
    const topics = new Set((context.req.query('topics') ?? '').split(','));
    return streamSSE(context, async (stream) => {
      const listener = (message: PushMessage) => {
        if (topics.has(message.topic)) void stream.writeSSE({ data: JSON.stringify(message) });
      };
      backend.listeners.add(listener);
      await stream.writeSSE({ event: 'ready', data: '' });
      await new Promise<void>((ended) => stream.onAbort(ended));
      backend.listeners.delete(listener);
    });
  });
