/*
 * Serves two kinds of messages to the signed-in person. Communications are shared by everybody and
 * remember in readBy who has read them, while notices lie in a list per user id and carry their
 * own status. The handlers change the stored notices in place, through the list that noticesOf
 * returns. Other services add a notice with notify, which stores it and then announces it.
 */
import { randomUUID } from 'node:crypto';

import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { announce } from './push.ts';
import type { Notice, User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** Communications, which a drawer shows once, and notices, which stay in a list. */
export const notification = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/tarvio-notification/*', signedIn(backend))
    .get('/tarvio-notification/communication/user/new', (context) => {
      // One communication is given at a time, the first that is no draft and that this person has
      // not read. Marking it as read brings up the next one.
      const unread = Object.entries(backend.db.communications).find(
        ([, { isDraft, readBy }]) => !isDraft && !readBy?.includes(context.var.user.id),
      );
      if (!unread) return context.json({});
      // readBy holds the ids of other people, so it is removed before the answer, and isDraft with
      // it.
      const [id, { isDraft: _, readBy: __, ...communication }] = unread;
      return context.json({ id, ...communication });
    })
    .post('/tarvio-notification/communication/:id/status/read', (context) => {
      const read = backend.db.communications[context.req.param('id')];
      if (!read) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      // The Set keeps an id from being listed twice when the same person reports the reading
      // again.
      read.readBy = [...new Set([...(read.readBy ?? []), context.var.user.id])];
      return context.json({});
    })
    .get('/tarvio-notification/notification/user', (context) =>
      context.json({ notifications: noticesOf(backend, context.var.user) }),
    )
    .get('/tarvio-notification/notification/user/count', (context) => {
      const unseen = noticesOf(backend, context.var.user).filter(({ status }) => status === 'NEW');
      return context.json({ newNotificationsCount: unseen.length });
    })
    .post('/tarvio-notification/notification/user/mark-seen', (context) => {
      // Notices that are already READ stay so, since only NEW ones become SEEN.
      for (const notice of noticesOf(backend, context.var.user)) if (notice.status === 'NEW') notice.status = 'SEEN';
      return context.json({});
    })
    .use('/tarvio-notification/notification/:id/*', async (context, next) => {
      // ':id' also matches the word 'user', so the routes under notification/user must stay
      // registered above this. Below it, they would end in 404.
      const isTheirs = noticesOf(backend, context.var.user).some(({ id }) => id === context.req.param('id'));
      if (!isTheirs) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      await next();
    })
    .post('/tarvio-notification/notification/:id/status', async (context) => {
      const { status } = await context.req.json<Pick<Notice, 'status'>>();
      const id = context.req.param('id');
      Object.assign(
        noticesOf(backend, context.var.user).find((notice) => notice.id === id)!,
        { status },
      );
      return context.json({});
    })
    .post('/tarvio-notification/notification/:id/disable', (context) => {
      const { db } = backend;
      const { id } = context.var.user;
      db.notices[id] = noticesOf(backend, context.var.user).filter((notice) => notice.id !== context.req.param('id'));
      return context.json({});
    })
    .use('/read-notifications', signedIn(backend))
    .post('/read-notifications', (context) => {
      for (const notice of noticesOf(backend, context.var.user)) notice.status = 'READ';
      return context.json({});
    });

/**
 * The stored list itself is returned, so changes to its notices last. Without an entry it is a new
 * empty list, which is why notify creates the entry itself.
 */
const noticesOf = ({ db }: Backend, { id }: User) => db.notices[id] ?? [];

/** Puts a notice at the top of a person's list, and sends a message about it. */
export const notify = (backend: Backend, { id, phone }: User, notice: Omit<Notice, 'id' | 'status' | 'createdAt'>) => {
  (backend.db.notices[id] ??= []).unshift({
    id: randomUUID(),
    status: 'NEW',
    createdAt: new Date().toISOString(),
    ...notice,
  });
  // The message carries no content, so the notice has to be in the list before it goes out.
  announce(backend, { topic: `notification-${phone}-user`, data: {} });
};
