import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { signedIn } from './signedIn.ts';

const SERIES: Record<string, number> = { licenciamento: 3, debitos: 3 };

/** Short series of pictures about a vehicle's debits. */
export const stories = (backend: Backend) =>
  new Hono().get('/v1/stories/:type', signedIn(backend), (context) => {
    const type = context.req.param('type');
    const count = Object.hasOwn(SERIES, type) ? SERIES[type] : undefined;
    if (!count) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
    return context.json({
      profileUrl: 'img/stories/perfil.png',
      profileName: 'Tarvio',
      stories: Array.from({ length: count }, (_, index) => ({
        url: `img/stories/${type}-${index + 1}.png`,
        type: 'image',
      })),
    });
  });
