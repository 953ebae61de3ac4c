import { setTimeout as wait } from 'node:timers/promises';

import { AxeBuilder } from '@axe-core/playwright';
import { expect, type Page, test as base } from '@playwright/test';

import { type Backend, createBackendState } from '../backend/backend.ts';
import { makeToken } from '../backend/signedIn.ts';
import { serveWebApp } from '../backend/webApp.ts';
import { startPatientClock } from '../test/clock.ts';

export { expect };

/** The exported app. `npm test` makes the default one. */
export const BUILD = process.env.WEB_BUILD || 'dist/web';

/** A test in the exported app, with its own back end. */
export const journey = base.extend<{ backend: Backend }>({
  backend: [
    async ({ page, context }, provide) => {
      const faults = watchForFaults(page);
      findFieldsByLabel(page);
      context.on('page', findFieldsByLabel);
      await context.addInitScript(startPatientClock, LONGEST_ANSWER);
      const backend = createBackendState();
      if (SLOWDOWN) {
        await slowDown(page);
        context.on('page', slowDown);
        backend.holds.push(lateAnswers);
      }
      const { address, close } = await serveWebApp(BUILD, backend);
      await page.goto(address);
      await provide(backend);
      close();
      expect(faults, 'what went wrong unseen').toEqual([]);
    },
    { auto: true },
  ],
});

/** In milliseconds. If an answer takes longer, a journey holds it back. */
const LONGEST_ANSWER = 5000;

/** `SLOWDOWN=4` plays a slower machine, with answers that come up to a second late, in any order. */
const SLOWDOWN = Number(process.env.SLOWDOWN);

const lateAnswers = {
  path: '/*',
  get released() {
    return wait(Math.random() * SLOWDOWN * 250);
  },
};

const slowDown = async (page: Page) => {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
};

/** Screens are named after their headings, and a heading often contains the label of a field too. */
const findFieldsByLabel = (page: Page) => {
  const getByLabel = page.getByLabel.bind(page);
  page.getByLabel = (...label) => getByLabel(...label).and(page.locator(':not([role="group"])'));
};

const watchForFaults = (page: Page) => {
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(String(error)));
  page.on('console', (message) => {
    // The browser itself reports every refused request, and pages that may lead nowhere or run no scripts, not even the
    // clock of the tests. Only the app's own errors count.
    const isOfBrowser = /^Failed to load|^Framing|^Blocked script/.test(message.text());
    if (message.type() === 'error' && !isOfBrowser) faults.push(message.text());
  });
  page.on('response', (response) => {
    if (response.status() >= 400 && response.request().resourceType() !== 'fetch') {
      faults.push(`${response.status()} ${response.url()}`);
    }
  });
  return faults;
};

export const PHONE = '11987654321';

/** Opens the app for a person who has signed up and registered a vehicle. */
export const signIn = async (page: Page, backend: Backend, plate: string) => {
  backend.db.users[PHONE] = {
    id: 'maria',
    phone: PHONE,
    name: 'Maria Souza',
    completedOnboarding: true,
    vehicleIds: [],
  };
  const token = makeToken('maria');
  const headers = { authorization: `Bearer ${token}` };
  await page.request.post(new URL('/v2/save-plate', page.url()).href, { headers, data: { plate } });
  backend.settle();
  await page.evaluate((value) => sessionStorage.setItem('USER_TOKEN', value), token);
  await page.reload();
};

/** Lets time pass on the page's clock. Whatever the app wanted to do by then, it has done. */
export const letPass = (page: Page, milliseconds: number) =>
  page.evaluate((pause) => new Promise<void>((done) => setTimeout(done, pause)), milliseconds);

/**
 * Makes the page behave as in Safari when another page is asked for. From the call of the returned function on, its requests
 * end and new ones are refused, but the page lives on for a moment. `pageshow` brings it back.
 */
export const playLeaving = async (page: Page) => {
  await page.evaluate(() => {
    const { fetch } = window;
    const end = new Promise<never>((_, reject) => {
      addEventListener('leaving', () => reject(new TypeError('Load failed')));
    });
    end.catch(() => undefined);
    window.fetch = (...request) => Promise.race([end, fetch(...request)]);
    addEventListener('pageshow', () => void (window.fetch = fetch));
  });
  return async () => {
    await page.evaluate(() => dispatchEvent(new Event('leaving')));
    await letPass(page, 500);
  };
};

/** Once the screen has stopped moving, nothing visible may be inaccessible. */
export const expectAccessible = (page: Page) =>
  expect(async () => {
    // The newer mode is for pages with frames, and opens a second page each time.
    const { violations } = await new AxeBuilder({ page }).setLegacyMode().analyze();
    expect(violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join(' | ')}`)).toEqual([]);
  }).toPass();
