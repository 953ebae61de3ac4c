import { appConfig } from '@/config/appConfig';

import { createServiceClient } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

export type PermissionStatus = 'CREATED' | 'GRANTED' | 'DENIED' | 'ERROR' | 'NOT_FOUND';

/** The result of an identity check for a document. */
export type UserPermission = { id: string; resource: string; status: PermissionStatus };

/** A check of the person's face, and the data that it gives access to. */
export type PermissionRequest = {
  resourceId: string | number;
  resourceDomain: 'CNH' | 'CPF';
  /** For example "drivers-license:sp" or "vehicle:crlv-emission". */
  feature: string;
  level: 'MEDIO' | 'NA';
  /** `encrypted` is the result of the camera's check. Only the service can read it. */
  inputs: { phone: string; userIp: 'N/A'; cpf: string; name: string; encrypted: string };
};

export const ConsentIds = { DriversLicense: 3 } as const;

export type ConsentStatus = 'ACCEPTED' | 'DECLINED' | 'REVOKED';

/** The person's decision about the use of their data. */
export type ConsentEntry = { status: ConsentStatus; createdAt?: string; deviceOs?: string };

/** The decisions for each topic. The current one is first. */
export type UserConsents = { 'drivers-license'?: ConsentEntry[] };

/** A saved decision. */
export type UserConsent = { status: ConsentStatus; consent: { id: number; domain: string } };

const permissionsClient = createServiceClient(appConfig.permissionsManager.url);

export const permissionsApi = {
  getUserPermissions: (tracing?: TracingOptions) =>
    permissionsClient.get<UserPermission[]>('/v1/permissions', { tracing, needs: [{ status: 'string' }], none: [] }),

  /** The answer comes before the check has ended. `validateSelfie` in `push/` also waits for the end. */
  createPermission: (request: PermissionRequest, tracing?: TracingOptions) =>
    permissionsClient.post<UserPermission>('/v1/permission/create', request, { tracing, needs: { status: 'string' } }),

  saveUserConsent: async (consentId: number, status: ConsentStatus, tracing?: TracingOptions) => {
    const needs = { status: 'string', consent: { id: 'number', domain: 'string' } } as const;
    return (await permissionsClient.post<UserConsent>('/v1/consent', { consentId, status }, { tracing, needs })).data;
  },

  getUserConsents: (tracing?: TracingOptions) =>
    permissionsClient.get<UserConsents>('/v1/consent', {
      tracing,
      needs: { 'drivers-license?': [{ status: 'string' }] },
      none: {},
    }),
};
