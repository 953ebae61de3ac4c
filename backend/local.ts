/*
 * Lets people and tests read and steer the back end while it runs: reset or patch its state, move
 * orders, loans and plans along, send messages and look at what was requested. The routes work
 * directly on the backend object, so a change counts from the next request on. Two middlewares
 * belong to this: logRequests fills the list that /requests reads, and injectFaults uses up the
 * faults that /faults adds. refuseStrangers stands before the routes and guards them.
 */
import { type Context, Hono, type MiddlewareHandler } from 'hono';

import { movePlan } from './assistance.ts';
import type { Backend, Fault, PushMessage } from './backend.ts';
import { moveInsurance } from './insurance.ts';
import { moveLoan } from './loans.ts';
import { moveOrder } from './orders.ts';
import { announce } from './push.ts';
import { planMoves } from './seed/assistance.ts';
import { insuranceMoves, isInsuranceMove } from './seed/insurance.ts';
import { isLoanMove, loanMoves } from './seed/loans.ts';
import { type Move, MOVES } from './seed/orders.ts';
import { seedRemoteConfig } from './seed/remoteConfig.ts';

/** For people and tests, to control the back end. The app itself never calls these. */
export const local = (backend: Backend) =>
  new Hono()
    .use(refuseStrangers)
    .post('/reset', (context) => {
      backend.reset();
      return context.json({});
    })
    .get('/state', (context) => context.json(backend.db))
    .patch('/state', async (context) => {
      mergePatch(backend.db, await context.req.json());
      return context.json(backend.db);
    })
    .patch('/remote-config', async (context) => {
      // The patch goes into the current values first. The defaults are then laid beneath them, so
      // values that are set win over the defaults.
      mergePatch(backend.db.remoteConfig, await context.req.json());
      // Values that were removed get their default back.
      backend.db.remoteConfig = { ...seedRemoteConfig(), ...backend.db.remoteConfig };
      return context.json(backend.db.remoteConfig);
    })
    .post('/faults', async (context) => {
      const fault = await context.req.json<Omit<Fault, 'times'> & { times?: number }>();
      // A fault without times strikes once, because the spread replaces the 1 only if the request
      // names a number.
      backend.faults.push({ times: 1, ...fault });
      return context.json({});
    })
    .post('/push', async (context) => {
      announce(backend, await context.req.json<PushMessage>());
      return context.json({ listeners: backend.listeners.size });
    })
    .post('/orders/:id/:move', (context) => {
      const { id, move } = context.req.param();
      // Object.hasOwn keeps inherited names such as toString from passing as a move. An unknown
      // move and an unknown order both get 404 with the list of moves.
      const order = Object.hasOwn(MOVES, move) && moveOrder(backend, id, move as Move);
      return order ? context.json(order) : context.json({ moves: Object.keys(MOVES) }, 404);
    })
    .post('/insurances/:id/:move', (context) => {
      const { id, move } = context.req.param();
      const order = isInsuranceMove(move) && moveInsurance(backend, id, move);
      return order ? context.json(order) : context.json({ moves: insuranceMoves }, 404);
    })
    .post('/assistance/:plate/:move', (context) => {
      const { plate, move } = context.req.param();
      const plan = movePlan(backend, plate, move);
      return plan ? context.json(plan) : context.json({ moves: planMoves }, 404);
    })
    .post('/loans/:phone/:move', (context) => {
      const { phone, move } = context.req.param();
      const loan = isLoanMove(move) && moveLoan(backend, phone, move);
      return loan ? context.json(loan) : context.json({ moves: loanMoves }, 404);
    })
    .get('/requests', (context) => {
      const path = context.req.query('path');
      return context.json(backend.requests.filter((request) => !path || matches(path, request.path)));
    })
    .get('/events', (context) => context.json(backend.events))
    .get('/sms', (context) => {
      const { codes, simCodes } = backend.db;
      const phone = context.req.query('phone') ?? '';
      // A code in codes goes before one in simCodes. If there is neither, the answer is null and
      // not an error.
      return context.json({ code: codes[phone] ?? simCodes[phone]?.code ?? null });
    });

/**
 * These answers contain everybody's tokens. So no page from elsewhere may ask, not even one whose own host name leads to
 * this computer.
 */
const refuseStrangers: MiddlewareHandler = async (context, next) => {
  // Without an Origin header, the address of the request stands in for it. Checking the request's
  // own host as well stops a foreign host name that resolves to this computer, because the name
  // itself is not in the list.
  const addresses = [context.req.url, context.req.header('origin') ?? context.req.url];
  if (addresses.every(isOfThisComputer)) return next();
  return context.json({ error: { code: 'FORBIDDEN' } }, 403);
};

/**
 * An Origin of "null" cannot be parsed as a URL, so it is refused. The IPv6 address needs its
 * brackets, since hostname keeps them.
 */
const isOfThisComputer = (address: string) =>
  URL.canParse(address) && ['localhost', '127.0.0.1', '[::1]'].includes(new URL(address).hostname);

const LONGEST_BODY = 500_000;

export const logRequests =
  (backend: Backend): MiddlewareHandler =>
  async (context, next) => {
    const { method, path } = context.req;
    // A body can be read once, so a clone is read here and the handler still gets the original.
    const text = method === 'GET' ? '' : await context.req.raw.clone().text();
    // The entry is made before next runs, so a request whose handler fails is listed too.
    backend.requests.push({
      method,
      path,
      query: context.req.query(),
      headers: context.req.header(),
      // Whole documents and photos would fill the memory.
      body: text.length > LONGEST_BODY ? { length: text.length } : parse(text),
    });
    await next();
  };

export const injectFaults =
  (backend: Backend): MiddlewareHandler =>
  async (context, next) => {
    const { method, path } = context.req;
    // Requests that match a hold wait here until it is released. The fault is looked up after
    // that, so one added during the wait still applies.
    await Promise.all(backend.holds.filter((one) => matches(one.path, path)).map(({ released }) => released));
    const fault = backend.faults.find((one) => one.times > 0 && one.method === method && matches(one.path, path));
    if (!fault) return next();
    // The use is counted before the delay. Otherwise a second request that arrives during the
    // delay would take the same use again.
    fault.times -= 1;
    if (fault.delayMs) await new Promise((done) => setTimeout(done, fault.delayMs));
    if (fault.status === 0) return dropConnection(context);
    // A fault with status 200 and no body just delays: the real handler answers afterwards.
    if (fault.status === 200 && fault.body === undefined) return next();
    if (fault.status === 204) return context.body(null, 204);
    // A string goes out as it is, which makes it possible to send an answer that is not valid
    // JSON.
    if (typeof fault.body === 'string') return context.body(fault.body, fault.status as 500);
    // A missing body becomes {}, while an explicit null is sent as null.
    return context.json((fault.body === undefined ? {} : fault.body) as object, fault.status as 500);
  };

const matches = (pattern: string, path: string) =>
  pattern.endsWith('*') ? path.startsWith(pattern.slice(0, -1)) : path === pattern;

/** Ends the connection without an answer. In a test there is no connection, so the request fails in the same way. */
const dropConnection = (context: Context) => {
  // The server puts the incoming request into env. Each step is optional, because env may lack it.
  const socket = (context.env as { incoming?: { socket: { destroy: () => void } } } | undefined)?.incoming?.socket;
  socket?.destroy();
  return new Response(null, { status: 599, headers: { 'x-dropped': 'true' } });
};

const parse = (text: string) => {
  try {
    // Empty text fails to parse and ends as undefined, which is what a GET gets. Other text that
    // is not JSON is kept as text.
    return JSON.parse(text) as unknown;
  } catch {
    return text || undefined;
  }
};

/** Merges a patch into a record, level by level. `null` removes a key. */
const mergePatch = (target: Record<string, unknown>, patch: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(patch)) {
    if (value === null) delete target[key];
    else if (isRecord(value) && isRecord(target[key])) mergePatch(target[key], value);
    else target[key] = value;
  }
};

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
