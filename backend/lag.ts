import type { Hono, MiddlewareHandler } from 'hono';

import type { Backend } from './backend.ts';
import { findUser } from './signedIn.ts';

/** Keeps the state before and after each change, while the back end is behind. */
export const remember =
  (backend: Backend): MiddlewareHandler =>
  async (_, next) => {
    keepCopy(backend);
    await next();
    keepCopy(backend);
  };

const keepCopy = ({ db, past }: Backend) => {
  if (!db.lag) return void past.splice(0);
  const copy = JSON.stringify(db);
  if (copy !== past.at(-1)?.copy) past.push({ since: Date.now(), copy });
};

/** These look somewhere else, send a code or work out a price. So they are no reads, whatever their method is. */
const ACTS = /\/vehicle\/license-plate\/|\/renainf$|\/send-token$/;

/**
 * Answers what a person reads as it was `lag` milliseconds ago, like services that read from a copy. What is sent counts at
 * once, and so does the end of a sign-in.
 */
export const readLate =
  (backend: Backend, serve: (backend: Backend) => Hono): MiddlewareHandler =>
  async (context, next) => {
    // Some requests also begin or end something, and that happens now.
    await next();
    const { method, path, raw } = context.req;
    const user = findUser(backend, context);
    if (!backend.db.lag || !user || method !== 'GET' || ACTS.test(path) || context.req.query('token')) return;

    keepCopy(backend);
    const { past } = backend;
    const then = Date.now() - backend.db.lag;
    past.splice(
      0,
      past.findLastIndex(({ since }) => since <= then),
    );
    const db = JSON.parse(past[0]!.copy) as Backend['db'];
    // Who has just signed up is known, but has nothing yet.
    if (db.users[user.phone]?.id !== user.id) db.users[user.phone] = { id: user.id, phone: user.phone, vehicleIds: [] };
    const unheard = { listeners: new Set<never>(), messages: [], print: () => undefined };
    context.res = await serve({ ...backend, db, ...unheard }).fetch(raw);
  };
