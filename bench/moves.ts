import type { Browser, Page } from '@playwright/test';

import { openSignedIn, shownAt } from './measure.ts';

export type Move = { what: string; pixels: number };

/** Each answer takes a different time, and another one in each run. The mean is two seconds, as on a bad connection. */
const lateness = (path: string, run: number) => {
  let seed = run * 7919;
  for (const letter of path) seed = (seed * 31 + letter.charCodeAt(0)) % 1_000_003;
  return 400 + 550 / (0.07 + seed / 1_000_003);
};

/** How far buttons and links move by themselves while answers come late, from the opening to Home and in the checkout. */
export const measureMoves = async (browser: Browser, folder: string, run: number) => {
  const { page, address, close } = await openSignedIn(browser, folder, 'ABC1D23');
  let open = 0;
  await page.route('**', async (route) => {
    if (route.request().resourceType() !== 'fetch') return route.continue();
    open += 1;
    await new Promise((goOn) => setTimeout(goOn, lateness(new URL(route.request().url()).pathname, run)));
    open -= 1;
    return route.continue().catch(() => undefined);
  });
  /** Waits until no more answers come. */
  const rest = async () => {
    for (let quiet = 0; quiet < 4; quiet = open ? 0 : quiet + 1) await page.waitForTimeout(500); // oxlint-disable-line no-await-in-loop
  };
  await page.addInitScript(watchMoves);

  await page.goto(address, { waitUntil: 'commit' });
  await shownAt(page, '1.155,02');
  await rest();
  const home = await takeMoves(page);
  await page.getByText('Meios de pagamento').first().click();
  await page.getByText('Selecione o que deseja pagar').first().waitFor();
  await rest();
  const checkout = await takeMoves(page);
  await close();
  return { home, checkout };
};

const takeMoves = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as { moves: Move[] }).moves.splice(0).filter(({ pixels }) => pixels > 4));

/** Runs in the page. In each frame, it looks for the places of all visible elements that can be pressed. */
const watchMoves = () => {
  const moves: Move[] = [];
  Object.assign(globalThis, { moves });
  let places = new Map<Element, { left: number; top: number; since: number }>();

  /** The place of an element in the layout. Movements over the screen, such as a drawer's, don't count. */
  const placeOf = (node: HTMLElement) => {
    const place = { left: 0, top: 0 };
    for (let one: HTMLElement | null = node; one; one = one.offsetParent as HTMLElement | null) {
      place.left += one.offsetLeft;
      place.top += one.offsetTop;
    }
    return place;
  };

  const look = () => {
    const now: typeof places = new Map();
    for (const node of document.querySelectorAll<HTMLElement>(
      '[role=button],[role=link],[role=tab],[role=checkbox],[role=radio],input',
    )) {
      const { left, top, width, height } = node.getBoundingClientRect();
      // The element is covered or out of sight.
      if (!node.contains(document.elementFromPoint(left + width / 2, top + height / 2))) continue;
      const place = placeOf(node);
      const former = places.get(node);
      const since = former?.since ?? performance.now();
      now.set(node, { ...place, since });
      // The element has just appeared, so nobody can press it yet.
      if (!former || performance.now() - since < 300) continue;
      const pixels = Math.round(Math.max(Math.abs(place.left - former.left), Math.abs(place.top - former.top)));
      if (pixels) moves.push({ what: (node.ariaLabel || node.innerText || node.role || '').split('\n')[0]!, pixels });
    }
    places = now;
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
};
