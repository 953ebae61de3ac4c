import { appConfig } from '@/config/appConfig';

import { createServiceClient } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

/** What an identity check found about somebody's right to a document. */
export type UserPermission = {
  id: string;
  resource: string;
  status: 'CREATED' | 'GRANTED' | 'DENIED' | 'ERROR' | 'NOT_FOUND';
};

/** A person's decision on the use of their data. */
export type ConsentEntry = { status: 'ACCEPTED' | 'DECLINED' | 'REVOKED'; createdAt: string; deviceOs: string };

const permissionsClient = createServiceClient(appConfig.permissionsManager.url);

export const permissionsApi = {
  getUserPermissions: (tracing?: TracingOptions) =>
    permissionsClient.get<UserPermission[]>('/v1/permissions', { tracing, needs: [{ status: 'string' }] }),
};
