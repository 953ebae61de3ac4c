import { device, run } from './device.ts';

type Timer = { id: number; due: number; act: () => unknown; interval?: number };

/** The timers of the app, the next one first. */
let timers: Timer[] = [];
let lastId = 0;

const put = (timer: Timer) => {
  const later = timers.findIndex(({ due }) => due > timer.due);
  timers.splice(later < 0 ? timers.length : later, 0, timer);
  return timer.id;
};

const start = (act: () => unknown, wait = 0, interval?: number) =>
  put({ id: ++lastId, due: device.now + Math.max(0, wait), act, interval });

const stop = (id?: number) => {
  timers = timers.filter((timer) => timer.id !== id);
};

/** The time jumps to the next timer. Returns false if there is none until then. */
export const goOn = (until: number) => {
  if (!timers[0] || timers[0].due > until) {
    device.now = until;
    return false;
  }
  const timer = timers.shift()!;
  device.now = timer.due;
  if (timer.interval) put({ ...timer, due: device.now + timer.interval });
  run(timer.act);
  return true;
};

/** For work that takes some time on the phone. */
export const pause = (milliseconds: number) => new Promise<void>((done) => start(done, milliseconds));

/** For work of this computer. The phone's clock stands still meanwhile. */
export const standStill = async <Result>(work: Promise<Result>) => {
  device.awaited.add(work);
  try {
    return await work;
  } finally {
    device.awaited.delete(work);
  }
};

class PhoneDate extends Date {
  constructor(...values: unknown[]) {
    super(...((values.length ? values : [device.now]) as []));
  }
  static override now() {
    return device.now;
  }
}

type Callback = (...values: unknown[]) => unknown;

export const FRAME = 1000 / 60;

export const clockGlobals = {
  Date: PhoneDate,
  setTimeout: (act: Callback, wait?: number, ...values: unknown[]) => start(() => act(...values), wait),
  setInterval: (act: Callback, interval = 1, ...values: unknown[]) =>
    start(() => act(...values), interval, Math.max(1, interval)),
  requestAnimationFrame: (act: Callback) => start(() => act(device.now), FRAME),
  clearTimeout: stop,
  clearInterval: stop,
  cancelAnimationFrame: stop,
};

export const idleCallbacks = {
  requestIdleCallback: (act: Callback) => start(() => act({ didTimeout: false, timeRemaining: () => FRAME }), FRAME),
  cancelIdleCallback: stop,
};
