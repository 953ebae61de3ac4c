import { randomUUID } from 'node:crypto';

import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { announce } from './push.ts';
import type { Notice, User } from './seed/seed.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** Communications, which a drawer shows once, and notices, which wait in a list. */
export const notification = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/tarvio-notification/*', signedIn(backend))
    .get('/tarvio-notification/communication/user/new', (context) => {
      const unread = Object.entries(backend.db.communications).find(
        ([, { isDraft, readBy }]) => !isDraft && !readBy?.includes(context.var.user.id),
      );
      if (!unread) return context.json({});
      const [id, { isDraft: _, readBy: __, ...communication }] = unread;
      return context.json({ id, ...communication });
    })
    .post('/tarvio-notification/communication/:id/status/read', (context) => {
      const read = backend.db.communications[context.req.param('id')];
      if (!read) return context.json({ error: { code: 'NOT_FOUND' } }, 404);
      read.readBy = [...new Set([...(read.readBy ?? []), context.var.user.id])];
      return context.json({});
    })
    .get('/tarvio-notification/notification/user/count', (context) => {
      const notices = backend.db.notices[context.var.user.id] ?? [];
      return context.json({ newNotificationsCount: notices.filter(({ status }) => status === 'NEW').length });
    });

/** Puts a notice on top of somebody's list, and says that there is one. */
export const notify = (backend: Backend, { id, phone }: User, notice: Omit<Notice, 'id' | 'status' | 'createdAt'>) => {
  (backend.db.notices[id] ??= []).unshift({
    id: randomUUID(),
    status: 'NEW',
    createdAt: new Date().toISOString(),
    ...notice,
  });
  announce(backend, { topic: `notification-${phone}-user`, data: {} });
};
