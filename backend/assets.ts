import { readFile } from 'node:fs/promises';
import { extname, join, normalize, resolve } from 'node:path';

import { Hono } from 'hono';

const FOLDER = resolve('backend/assets');
const TYPES: Record<string, string> = {
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.pdf': 'application/pdf',
  '.json': 'application/json',
};

/** The asset host: pictures and documents that the app loads by their address. */
export const assets = () =>
  new Hono().get('/cdn/*', async (context, next) => {
    const name = normalize(decodeURIComponent(context.req.path.slice('/cdn/'.length)));
    if (name.startsWith('..')) return next();
    const content = await readFile(join(FOLDER, name)).catch(() => undefined);
    if (!content) return next();
    return context.body(new Uint8Array(content), 200, {
      'Content-Type': TYPES[extname(name)] ?? 'application/octet-stream',
      'Cache-Control': 'max-age=3600',
    });
  });
