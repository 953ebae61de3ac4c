import { remoteConfig } from '@/platform/remoteConfig';

/** A field of the remote configuration record; nothing until it has been loaded. */
export const getConfig = (field: string) =>
  (remoteConfig.getValue('remote_config') as Record<string, unknown> | undefined)?.[field];
