import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

import { createBackend } from './app.ts';
import type { Backend } from './backend.ts';

/**
 * Serves an exported web build and its own back end from one address. If a browser opens an address as a page, it gets the
 * app. Every other request is for a file or a service.
 */
export const serveWebApp = async (folder: string, backend: Backend, port = 0) => {
  const page = serveStatic({ root: folder, path: 'index.html' });
  const app = new Hono()
    .use('/_expo/*', serveStatic({ root: folder }))
    .use('/fonts/*', serveStatic({ root: folder }))
    .use('/favicon.svg', serveStatic({ root: folder }))
    .use('/assets/*', serveStatic({ root: folder }))
    .use(async (context, next) => (context.req.header('sec-fetch-dest') === 'document' ? page(context, next) : next()))
    .route('/', createBackend(backend));

  return new Promise<{ address: string; close: () => void }>((ready) => {
    const server = serve({ fetch: app.fetch, port, hostname: '127.0.0.1' }, (info) =>
      ready({ address: `http://127.0.0.1:${info.port}`, close: () => server.close() }),
    );
  });
};
