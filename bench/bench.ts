import { requireBrowser } from '../scripts/browser.ts';
import { exportWeb } from '../scripts/expo.ts';
import {
  measureDrawing,
  measureHome,
  measureSelecting,
  measureSignedInStart,
  measureStart,
  measureTyping,
  median,
  withBrowser,
} from './measure.ts';
import { measureMoves, type Move } from './moves.ts';

const RUNS = 5;

/** Their cards come late in different ways: debits, orders, a failure, a block, fines, loans and a document. */
const MOVING = ['ABC1D23', 'PED1D21', 'FAL9F09', 'BLQ2B02', 'MUL4T04', 'EMP1A29', 'ATU3E25'];

const build = async (folder: string, env: Record<string, string>) => {
  const isBuilt = await exportWeb(folder, env, env.BENCH_FLOOR ? ['--clear'] : []);
  if (!isBuilt) throw new Error(`O pacote ${folder} não pôde ser montado`);
};

const repeat = async <Result>(measure: () => Promise<Result>) => {
  const results: Result[] = [];
  for (let run = 0; run < RUNS; run += 1) results.push(await measure()); // oxlint-disable-line no-await-in-loop
  return results;
};

await requireBrowser();
await build('dist/bench-floor', { BENCH_FLOOR: '1' });
await build('dist/bench-app', { BENCH_APP: '1' });

await withBrowser(async (browser) => {
  const floor = await repeat(() => measureStart(browser, 'dist/bench-floor', 'Pronto'));
  const app = await repeat(() => measureStart(browser, 'dist/bench-app', 'Começar'));
  const home = await repeat(() => measureHome(browser, 'dist/bench-app'));
  const signedIn = await repeat(() => measureSignedInStart(browser, 'dist/bench-app'));
  const drawing = await repeat(() => measureDrawing(browser, 'dist/bench-floor'));
  const typing = await repeat(() => measureTyping(browser, 'dist/bench-floor'));
  const selecting = await repeat(() => measureSelecting(browser, 'dist/bench-floor'));

  const moves: Move[] = [];
  for (const plate of MOVING) moves.push(...(await measureMoves(browser, 'dist/bench-app', plate))); // oxlint-disable-line no-await-in-loop

  const row = (what: string, appValue: number, floorValue: number, unit: string, budget: number) => {
    const ratio = appValue / floorValue;
    return {
      what,
      app: `${appValue.toFixed(0)} ${unit}`,
      floor: `${floorValue.toFixed(0)} ${unit}`,
      ratio: ratio.toFixed(2),
      budget,
    };
  };
  const of = <Key extends string>(results: Record<Key, number>[], key: Key) => median(results.map((one) => one[key]));

  console.table([
    row('script at start, signed out (gzip)', of(app, 'scriptKB'), of(floor, 'scriptKB'), 'KB', 1.5),
    row('time to the first usable screen', of(app, 'usableMs'), of(floor, 'usableMs'), 'ms', 1.5),
    row('drawing 1,000 Box and Typography', of(drawing, 'ours'), of(drawing, 'bare'), 'ms', 2),
  ]);
  console.table([
    { what: 'opening to Home with data', value: `${of(home, 'homeMs').toFixed(0)} ms` },
    {
      what: 'signed in, 150 ms on every request, to the debits',
      value: `${of(signedIn, 'debitsMs').toFixed(0)} ms`,
      budget: '900 ms',
    },
    { what: 'longest block of the main thread', value: `${of(home, 'longestBlockMs').toFixed(0)} ms` },
    { what: 'tap until the screen answers', value: `${of(home, 'tapMs').toFixed(0)} ms`, budget: '100 ms' },
    { what: 'key press in a form of 20 fields', value: `${of(typing, 'keyMs').toFixed(0)} ms`, budget: '50 ms' },
    { what: 'selecting one of 200 debits', value: `${of(selecting, 'pressMs').toFixed(0)} ms`, budget: '100 ms' },
  ]);
  const furthest = new Map<string, number>();
  for (const { where, what, pixels } of moves) {
    const place = `${where}: ${what}`;
    furthest.set(place, Math.max(pixels, furthest.get(place) ?? 0));
  }
  console.log(`what the person sees moves by itself by ${Math.max(0, ...furthest.values())} px (budget: 0 px)`);
  for (const [place, pixels] of furthest) console.log(`  ${place} by ${pixels} px`);
  console.log('requests from opening to Home:');
  for (const request of home[0]!.requests) console.log(`  ${request}`);
});
