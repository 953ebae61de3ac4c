import { AxeBuilder } from '@axe-core/playwright';
import { expect, type Page, test as base } from '@playwright/test';

import { type Backend, createBackendState } from '../backend/backend.ts';
import { serveWebApp } from '../backend/webApp.ts';

export { expect };

/** The exported app. `npm test` makes the usual one. */
const BUILD = process.env.WEB_BUILD ?? 'dist/web';

/** A test in the exported app, with a back end of its own. */
export const journey = base.extend<{ backend: Backend }>({
  backend: async ({ page }, provide) => {
    const backend = createBackendState();
    const { address, close } = await serveWebApp(BUILD, backend);
    await page.goto(address);
    await provide(backend);
    close();
  },
});

/** Nothing on the screen that shows may keep somebody from using it. */
export const expectAccessible = async (page: Page) => {
  const { violations } = await new AxeBuilder({ page }).analyze();
  expect(violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join(' | ')}`)).toEqual([]);
};
