import type { PermissionAnswer } from './devicePermissions';

/** In the browser, a stand-in replaces the face check. It takes no picture, so there is nothing to ask. */
export const devicePermissions = {
  camera: async (): Promise<PermissionAnswer> => 'before',
};
