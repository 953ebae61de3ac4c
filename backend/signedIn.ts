import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

import type { Context, MiddlewareHandler } from 'hono';

import type { Backend } from './backend.ts';
import type { User } from './seed/seed.ts';

export type SignedIn = { Variables: { user: User } };

/** Allows a request only with one of our tokens, and finds out whose it is. */
export const signedIn =
  (backend: Backend): MiddlewareHandler<SignedIn> =>
  async (context, next) => {
    const user = findUser(backend, context);
    if (!user) return context.json({ error: { code: 'UNAUTHORIZED' } }, 401);
    context.set('user', user);
    await next();
  };

export const findUser = ({ db }: Backend, { req }: Context) => {
  const userId = readToken(req.header('authorization')?.replace(/^Bearer /, '') ?? '');
  return Object.values(db.users).find((one) => one.id === userId);
};

// Users are only in memory, so their tokens needn't outlive the process either.
const secret = randomBytes(32);

const encode = (claims: object) => Buffer.from(JSON.stringify(claims)).toString('base64url');
const sign = (text: string) => createHmac('sha256', secret).update(text).digest('base64url');

export const makeToken = (userId: string) => {
  const unsigned = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ userId })}`;
  return `${unsigned}.${sign(unsigned)}`;
};

/** The user for whom a token was made. */
export const readToken = (token: string) => {
  const [header, payload, signature = ''] = token.split('.');
  const expected = Buffer.from(sign(`${header}.${payload}`));
  const given = Buffer.from(signature);
  if (!payload || expected.length !== given.length || !timingSafeEqual(expected, given)) return undefined;
  return (JSON.parse(Buffer.from(payload, 'base64url').toString()) as { userId: string }).userId;
};
