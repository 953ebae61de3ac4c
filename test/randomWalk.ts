import { setImmediate } from 'node:timers';

// Thousands of sequences need minutes on a slow machine. This holds for all tests of a file that imports this one.
jest.setTimeout(600_000);

/** When an actor is gone, its actions end, as in a window that reloads. */
export type Actor = { isGone?: boolean };

/** What a service does with a request. It may answer once, at any time, or never. Status 0 is a broken connection. */
export type Serve = (
  path: string,
  body: string,
  answer: (status: number, body?: unknown) => void,
  from: Actor,
  query: URLSearchParams,
) => void;

type Event = { at: number; act: () => void; actor: Actor };

/**
 * A simulated world without real waiting: its clock jumps from one event to the next. One seed decides everything that is
 * random. The tested code takes part through `setTimeout`, `Date.now` and `fetch`.
 */
export const createWorld = (seed: number) => {
  const begin = Date.UTC(2026, 4, 4, 15);
  let now = begin;
  let events: Event[] = [];
  let state = seed;
  let acting: Actor = {};

  const random = () => {
    state = Math.trunc(state + 0x6d2b79f5);
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const upTo = (most: number) => Math.floor(random() * (most + 1));

  /** A new event belongs to the actor that caused it, unless another one is named. */
  const after = (pause: number, act: () => void, actor = acting) => {
    const event = { at: now + pause, act, actor };
    events.push(event);
    return event;
  };
  const drop = (event: unknown) => {
    events = events.filter((one) => one !== event);
  };

  const fetchFrom =
    (serve: Serve): typeof fetch =>
    (address, init) =>
      new Promise((resolve, reject) => {
        const from = acting;
        init?.signal?.addEventListener('abort', () => reject(new TypeError('Aborted')));
        const answer = (status: number, body: unknown = {}) =>
          after(
            0,
            () => {
              if (status === 0) reject(new TypeError('Network request failed'));
              const text = async () => JSON.stringify(body);
              resolve({ status, ok: status < 300, headers: new Headers(), text } as Response);
            },
            from,
          );
        const { pathname, searchParams } = new URL(String(address));
        after(0, () => serve(pathname, String(init?.body), answer, from, searchParams), {});
      });

  const story: string[] = [];

  return {
    now: () => now,
    story,
    /** Adds a line to the story, for people who look for a fault. */
    note: (text: string) => void story.push(`${((now - begin) / 1000).toFixed(1)} s: ${text}`),
    after,
    upTo,
    chance: (share: number) => random() < share,
    pick: <One>(list: readonly One[]) => list[upTo(list.length - 1)] as One,

    /** Runs all events until none is left. */
    run: async (serve: Serve) => {
      const { setTimeout, clearTimeout, fetch } = globalThis;
      const clock = jest.spyOn(Date, 'now').mockImplementation(() => now);
      Object.assign(globalThis, {
        setTimeout: (act: () => void, pause = 0) => after(pause, act),
        clearTimeout: drop,
        fetch: fetchFrom(serve),
      });
      try {
        while (events.length > 0) {
          const next = events.reduce((first, event) => (event.at < first.at ? event : first));
          drop(next);
          if (next.actor.isGone) continue;
          now = next.at;
          acting = next.actor;
          next.act();
          // oxlint-disable-next-line no-await-in-loop -- what it sets off comes before the next event
          await new Promise((resolve) => setImmediate(resolve));
        }
      } finally {
        Object.assign(globalThis, { setTimeout, clearTimeout, fetch });
        clock.mockRestore();
      }
    },
  };
};

export type World = ReturnType<typeof createWorld>;

/** Walks through one world after another. Returns the seeds that failed, and the story of the first one. */
export const findFailures = async (count: number, walk: (world: World) => Promise<string | undefined>) => {
  const failures: string[] = [];
  for (let seed = 1; seed <= count; seed++) {
    const world = createWorld(seed);
    // oxlint-disable-next-line no-await-in-loop -- they share the clock
    const failure = await walk(world);
    if (failure) failures.push(`seed ${seed}: ${failure}`, ...(failures.length > 0 ? [] : world.story));
  }
  return failures;
};
