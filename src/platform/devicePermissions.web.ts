import type { devicePermissions as onPhones } from './devicePermissions';

/** In the browser, a stand-in replaces the face check. It takes no picture, so there is nothing to ask. */
export const devicePermissions: typeof onPhones = {
  camera: async () => 'before',
  location: async () => 'before',
};
