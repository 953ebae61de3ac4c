import type { Browser, Page } from '@playwright/test';

import { openSignedIn, shownAt } from './measure.ts';

export type Move = { where: string; what: string; pixels: number };

/** Each answer takes a different time, and another one for each vehicle. The mean is two seconds, as on a bad connection. */
const lateness = (path: string, plate: string) => {
  let seed = 0;
  for (const letter of plate + path) seed = (seed * 31 + letter.charCodeAt(0)) % 1_000_003;
  return 400 + 550 / (0.07 + seed / 1_000_003);
};

/**
 * How far anything that the person sees moves by itself while answers come late, on the tabs, in the checkout and with the
 * vehicle's document. They have touched the page, because room that nobody needs closes until then.
 */
export const measureMoves = async (browser: Browser, folder: string, plate: string) => {
  const { page, address, close } = await openSignedIn(browser, folder, plate, 1);
  let open = 0;
  await page.route('**', async (route) => {
    if (route.request().resourceType() !== 'fetch') return route.continue();
    open += 1;
    await new Promise((goOn) => setTimeout(goOn, lateness(new URL(route.request().url()).pathname, plate)));
    open -= 1;
    return route.continue().catch(() => undefined);
  });
  await page.addInitScript(watchMoves);

  const moves: Move[] = [];
  /** Waits until no more answers come. */
  const rest = async (where: string) => {
    for (let quiet = 0; quiet < 4; quiet = open ? 0 : quiet + 1) await page.waitForTimeout(500); // oxlint-disable-line no-await-in-loop
    for (const { what, pixels } of await takeMoves(page)) moves.push({ where: `${plate}, ${where}`, what, pixels });
  };

  await page.goto(address, { waitUntil: 'commit' });
  await shownAt(page, 'Situação do Veículo');
  await rest('first visit');
  await page.reload({ waitUntil: 'commit' });
  await shownAt(page, 'Situação do Veículo');
  await rest('later visit');
  for (const name of ['Veículo', 'Serviços', 'Início']) {
    const tab = page.getByRole('tab', { name });
    if (!(await tab.isVisible())) continue; // oxlint-disable-line no-await-in-loop
    await tab.dispatchEvent('click'); // oxlint-disable-line no-await-in-loop
    await rest(`tab ${name}`); // oxlint-disable-line no-await-in-loop
  }
  const payment = page.getByText('Meios de pagamento').first();
  if (await payment.isVisible()) {
    await payment.click();
    await page.getByText('Selecione o que deseja pagar').first().waitFor();
    await rest('checkout');
  }
  await page.goto(new URL('/CrlvDocumentsViewer', address).href, { waitUntil: 'commit' });
  await shownAt(page, 'CRLV Digital');
  await rest('vehicle’s document');
  await close();
  return moves;
};

const takeMoves = (page: Page) =>
  page.evaluate(() =>
    (globalThis as unknown as { moves: Omit<Move, 'where'>[] }).moves.splice(0).filter(({ pixels }) => pixels > 4),
  );

/** Runs in the page. In each frame, it looks for the places of all texts, pictures and buttons that are in sight. */
const watchMoves = () => {
  const moves: Omit<Move, 'where'>[] = [];
  Object.assign(globalThis, { moves });
  let places = new Map<HTMLElement, { top: number; since: number }>();

  /** The place of an element in the layout. Movements over the screen, such as a drawer's, don't count. */
  const topOf = (node: HTMLElement) => {
    let top = 0;
    for (let one: HTMLElement | null = node; one; one = one.offsetParent as HTMLElement | null) top += one.offsetTop;
    return top;
  };

  const look = () => {
    // What was in sight counts, even if the movement has covered it or pushed it out of sight.
    for (const [node, { top, since }] of places) {
      // The element is no longer drawn, or has just appeared.
      if (!node.offsetParent || performance.now() - since < 300) continue;
      const pixels = Math.abs(topOf(node) - top);
      if (pixels) moves.push({ what: (node.ariaLabel || node.innerText || node.role || '').split('\n')[0]!, pixels });
    }
    const now: typeof places = new Map();
    for (const node of document.querySelectorAll<HTMLElement>('[role],[dir],input,img')) {
      const { left, top, width, height } = node.getBoundingClientRect();
      // The element is covered or out of sight.
      if (!node.contains(document.elementFromPoint(left + width / 2, top + height / 2))) continue;
      now.set(node, { top: topOf(node), since: places.get(node)?.since ?? performance.now() });
    }
    places = now;
    // The finger is at the page's empty edge.
    document.elementFromPoint(4, 420)?.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
};
