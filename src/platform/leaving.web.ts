/**
 * When another page is asked for, a browser ends the requests of this one. But this page lives on until the other one has
 * come. Such a request wasn't answered, so nothing may follow from its failure.
 */

const PAUSE = 250;
/** So many looks take a minute. If the page still seems to leave then, something refuses the look itself. */
const MOST_LOOKS = 120;

/**
 * To be called after a request has failed that was made at `moment`. If the page is leaving, this answers only once it stays
 * after all, or once the browser has brought it back. The answer is then true, and the request may be made again.
 */
export const hasOutlivedLeaving = async (moment: number) => {
  for (let looks = 0; looks < MOST_LOOKS; looks += 1) {
    if (!(await isLeaving())) return wasLeftSince(moment); // oxlint-disable-line no-await-in-loop
    leftAt = Date.now();
    await pause(); // oxlint-disable-line no-await-in-loop
  }
  return false;
};

/** When the page was seen leaving. It may stand still from then on, and hear of its failures only once it is back. */
let leftAt = -Infinity;
addEventListener('pagehide', () => {
  leftAt = Date.now();
});

/** True if leaving ended the requests that were under way at `moment`. Their service may still be working on them. */
export const wasLeftSince = (moment: number) => leftAt >= moment;

/**
 * Safari loads nothing more for a page that is leaving, not even this. On iPhones no event tells of it. If the page's server
 * forbids the look, the browser says so a moment after the first one, and no other is taken.
 */
const isLeaving = async () => {
  if (isAnnounced() || isLookForbidden) return isAnnounced();
  try {
    await fetch('data:,');
    return false;
  } catch {
    await pause();
    return !isLookForbidden;
  }
};

const pause = () => new Promise((goOn) => setTimeout(goOn, PAUSE));

let isLookForbidden = false;
addEventListener('securitypolicyviolation', ({ blockedURI, effectiveDirective }) => {
  if (blockedURI === 'data' && effectiveDirective === 'connect-src') isLookForbidden = true;
});

/** Firefox ends only the requests that are under way. If the page then stays, because of a download perhaps, nothing tells. */
const LONGEST_ANNOUNCED = 10_000;

let announcedAt = -Infinity;
const isAnnounced = () => Date.now() - announcedAt < LONGEST_ANNOUNCED;

addEventListener('beforeunload', () => {
  announcedAt = Date.now();
});
addEventListener('pageshow', () => {
  announcedAt = -Infinity;
});

type Load = (files: unknown) => Promise<void>;

/** The bundler's function that fetches the code of late imports has this name. */
const LOADER = '__loadBundleAsync';

/** Late imports heed all this, too. To be called once `expo` has been read, because that brings the bundler's function. */
export const guardLateImports = () => {
  const bundler = globalThis as unknown as Record<typeof LOADER, Load>;
  const load = bundler[LOADER];
  const loadUnlessLeaving: Load = async (files) => {
    const begunAt = Date.now();
    try {
      await load(files);
    } catch (error) {
      if (!(await hasOutlivedLeaving(begunAt))) throw error;
      await load(files);
    }
  };
  bundler[LOADER] = Object.assign(loadUnlessLeaving, load);
};
