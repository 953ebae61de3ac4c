import type { MiddlewareHandler } from 'hono';

import type { Backend } from './backend.ts';

/** These answer 404 if the person has none. Elsewhere, a 404 is a refusal. */
const MAY_NOT_EXIST = /\/refi\/(phone|expired)|\/simulation$|\/quotation$|\/policy\//;

const EMPTY = ['{}', '[]', 'null'];

/** Answers "there is none" in the way that `none` in the state names, and "done" as well. */
export const sayNone =
  (backend: Backend): MiddlewareHandler =>
  async (context, next) => {
    await next();
    const { none } = backend.db;
    const { res, req } = context;
    const isRead = req.method === 'GET';
    // The stream of messages never ends.
    const isRecord = res.headers.get('content-type')?.startsWith('application/json');
    if (!none || !isRecord) return;
    if (!(res.ok ? EMPTY.includes(await res.clone().text()) : isRead && isNone(res.status, req.path))) return;
    if (none === '404' && isRead) context.res = context.json({ error: { code: 'NOT_FOUND' } }, 404);
    else context.res = none === 'null' ? context.json(null) : context.body(null, 204);
  };

const isNone = (status: number, path: string) => status === 404 && MAY_NOT_EXIST.test(path);
