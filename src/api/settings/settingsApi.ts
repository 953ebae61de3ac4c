import { device } from '@/platform/device';
import { path } from '@/platform/http';

import { gateway } from '../serviceClient';
import type { TracingOptions } from '../tracing/tracing';

export type AppUpdate = { action?: string; text?: string; newVersionAvailable?: boolean };

export const settingsApi = {
  /** Checks whether the installed version is too old for the back end. */
  checkAppUpdate: (tracing?: TracingOptions) =>
    gateway.get<AppUpdate>(path`/settings/check/update?version=${device.appVersion}&platform=${device.platform}`, {
      tracing,
      signed: false,
      needs: {},
      none: {},
    }),
};
