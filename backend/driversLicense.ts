import { Hono } from 'hono';

import type { Backend } from './backend.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

/** The driver's licences that people have in the app. */
export const driversLicense = (backend: Backend) =>
  new Hono<SignedIn>()
    .use('/cnh', signedIn(backend))
    .use('/cnh/:state', signedIn(backend))
    .post('/cnh/:state', (context) => {
      const license = backend.db.driversLicenses[context.var.user.id];
      return license ? context.json(license) : context.json({ name: 'DriversLicenseError', data: {} }, 404);
    })
    .delete('/cnh', (context) => {
      delete backend.db.driversLicenses[context.var.user.id];
      return context.json({});
    });
