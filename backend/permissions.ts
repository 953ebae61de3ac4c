import { Hono } from 'hono';

import type {
  ConsentStatus,
  PermissionRequest,
  PermissionStatus,
  UserPermission,
} from '../src/api/permissions/permissionsApi.ts';
import type { Backend } from './backend.ts';
import { announce } from './push.ts';
import { type SignedIn, signedIn } from './signedIn.ts';

const MANAGER = '/permissions-manager-service/v1';

/** The documents that the person may use in the app, after a check of the owner's face, and the data that they share. */
export const permissions = (backend: Backend) => {
  const keep = (userId: string, permission: UserPermission) => {
    const others = (backend.db.permissions[userId] ?? []).filter(({ resource }) => resource !== permission.resource);
    backend.db.permissions[userId] = [permission, ...others];
    const license = backend.db.driversLicenses[userId];
    if (license?.cpf === permission.resource) license.permission = { id: 0, status: permission.status };
  };

  return new Hono<SignedIn>()
    .use('/permissions-manager-service/*', signedIn(backend))
    .get(`${MANAGER}/permissions`, (context) => context.json(backend.db.permissions[context.var.user.id] ?? []))
    .post(`${MANAGER}/permission/create`, async (context) => {
      const { id: userId } = context.var.user;
      const { inputs } = await context.req.json<PermissionRequest>();
      const permission = { id: `${userId}-${inputs.cpf}`, resource: inputs.cpf };
      keep(userId, { ...permission, status: 'CREATED' });
      const decide = () => {
        const isAwaited = backend.db.permissions[userId]?.some(
          ({ id, status }) => id === permission.id && status === 'CREATED',
        );
        if (!isAwaited) return;
        keep(userId, { ...permission, status: resultOf(inputs.encrypted) });
        announce(backend, { topic: `user_permissions-${userId}-drivers_license`, data: { ready: 'true' } });
      };
      setTimeout(decide, backend.db.secondsToCheckFace * 1000).unref();
      return context.json({ ...permission, status: 'CREATED' });
    })
    .get(`${MANAGER}/consent`, (context) => {
      const entries = backend.db.consents[context.var.user.id];
      return context.json(entries ? { 'drivers-license': entries } : {});
    })
    .post(`${MANAGER}/consent`, async (context) => {
      const { id: userId } = context.var.user;
      const { consentId: id, status } = await context.req.json<{ consentId: number; status: ConsentStatus }>();
      const entry = {
        status,
        createdAt: new Date().toISOString(),
        deviceOs: context.req.header('x-tarvio-system-name') ?? 'UNKNOWN',
      };
      backend.db.consents[userId] = [entry, ...(backend.db.consents[userId] ?? [])];
      const license = backend.db.driversLicenses[userId];
      if (license) license.consent = { id, status };
      return context.json({ status, consent: { id, domain: 'drivers-license' } });
    });
};

/** The phone's stand-in has written the result into the picture. */
const resultOf = (encrypted: string): PermissionStatus => {
  const picture = Buffer.from(encrypted, 'base64').toString();
  return (['DENIED', 'ERROR'] as const).find((result) => picture.includes(result)) ?? 'GRANTED';
};
