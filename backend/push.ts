import { Hono } from 'hono';
import { stream } from 'hono/streaming';

import type { Backend, PushMessage } from './backend.ts';

/**
 * The stream on which an app gets the messages of its topics, one line of JSON for each. Every line has the number of
 * messages so far. So an app whose connection broke can ask for those that it missed.
 */
export const push = (backend: Backend) =>
  new Hono().get('/push', (context) => {
    const topics = context.req.query('topics')?.split(',') ?? [];
    const since = Number(context.req.query('since') || backend.messages.length);
    context.header('Content-Type', 'application/x-ndjson');
    return stream(context, async (lines) => {
      const write = (position: number, message?: PushMessage) =>
        void lines.writeln(
          JSON.stringify({ position, message: message && topics.includes(message.topic) ? message : undefined }),
        );
      const listener = (message: PushMessage) => write(backend.messages.length, message);

      backend.messages.slice(since).forEach((message, index) => write(since + index + 1, message));
      write(backend.messages.length);
      backend.listeners.add(listener);
      await new Promise<void>((ended) => lines.onAbort(ended));
      backend.listeners.delete(listener);
    });
  });

export const announce = (backend: Backend, message: PushMessage) => {
  backend.messages.push(message);
  for (const listener of backend.listeners) listener(message);
};
