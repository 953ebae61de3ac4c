import type { PermissionAnswer } from './devicePermissions';

/** The check's stand-in in the browser takes no picture, so there is nothing to ask. */
export const devicePermissions = {
  camera: async (): Promise<PermissionAnswer> => 'before',
  location: async (): Promise<PermissionAnswer> => 'before',
};
