import { randomInt, randomUUID } from 'node:crypto';

import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { makeToken } from './signedIn.ts';

/** The sign-in with a code that the phone receives. Here the code is written to the terminal. */
export const auth = (backend: Backend) =>
  new Hono()
    .post('/sms-code', async (context) => {
      const { phone } = await context.req.json<{ phone?: string }>();
      if (!/^\d{10,11}$/.test(phone ?? '')) return context.json({ error: { code: 'INVALID_PHONE' } }, 400);
      const code = String(randomInt(1000, 10_000));
      backend.db.codes[phone!] = code;
      backend.print(`SMS para ${phone}: ${code} é o seu código do Tarvio`);
      return context.json({});
    })
    .post('/verify-code', async (context) => {
      const { phone = '', code } = await context.req.json<{ phone?: string; code?: string }>();
      if (!code || backend.db.codes[phone] !== code) return context.json({ error: { code: 'INVALID_CODE' } }, 401);
      delete backend.db.codes[phone];
      const user = (backend.db.users[phone] ??= { id: randomUUID().replaceAll('-', ''), phone, vehicleIds: [] });
      return context.json({
        data: {
          token: makeToken(user.id),
          featureTags: user.featureTags ?? [],
          completedOnboarding: user.completedOnboarding ?? false,
        },
      });
    })
    .post('/update-device-token', async (context) => {
      const { userDevice } = await context.req.json<{ userDevice?: { deviceToken?: string } }>();
      if (!userDevice?.deviceToken) return context.json({ error: { code: 'INVALID_DEVICE' } }, 400);
      backend.db.devices[userDevice.deviceToken] = userDevice;
      return context.json({});
    });
