import { Hono } from 'hono';
import { html } from 'hono/html';

/** Stands in for the pages that the app opens outside itself, such as a chat with a prepared message. */
export const outside = () =>
  new Hono().get('/outside/:title', (context) =>
    context.html(
      html`<!doctype html>
        <html lang="pt-BR">
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width" />
          <title>${context.req.param('title')}</title>
          <body style="font: 16px/1.5 Roboto, sans-serif; max-width: 32rem; margin: 2rem auto; padding: 0 1rem">
            <h1 style="font-size: 1.25rem">${context.req.param('title')}</h1>
            <p style="white-space: pre-line">${context.req.query('text')}</p>
          </body>
        </html>`,
    ),
  );
