import { withinTime } from '@/utils/withinTime';

import { deviceKeys } from './deviceKeys';
import { forgetLeftData } from './personState';
import { restart } from './restart';

/**
 * A browser keeps no secrets for a page: the entries live as long as its windows, each of which holds them for itself. All
 * the same these are one device with one person: a new window gets the entries of those that are open, and what one of them
 * sets or deletes holds for all. Once none is left, the next start finds neither entries nor the person's data.
 */
export const credentialStore = {
  getValue: async (key: string) => {
    await (opened ??= open());
    return isUpToDate() ? sessionStorage.getItem(key) : null;
  },
  setValue: async (key: string, value: string) => change(() => sessionStorage.setItem(key, value)),
  deleteValue: async (key: string) => change(() => sessionStorage.removeItem(key)),
  /** The former app ran on phones alone. */
  takeOver: async () => undefined,
};

/**
 * The first names the last change of the entries: in the browser's own store, and beside the entries of each window that
 * knows it.
 */
const { credentialsChange: LAST_CHANGE, lastInSight: LAST_IN_SIGHT } = deviceKeys;

const isUpToDate = () => sessionStorage.getItem(LAST_CHANGE) === localStorage.getItem(LAST_CHANGE);

const change = async (make: () => void) => {
  await (opened ??= open());
  make();
  nameChange();
};

const nameChange = () => {
  const name = Math.random().toString(36);
  sessionStorage.setItem(LAST_CHANGE, name);
  localStorage.setItem(LAST_CHANGE, name);
};

let opened: Promise<void> | undefined;

const open = async () => {
  // The browser's first window ever.
  if (!localStorage.getItem(LAST_CHANGE)) nameChange();
  // A browser that was closed whole can bring its windows back, with all that they held.
  if (isLongLeft() && (await isAlone())) sessionStorage.clear();
  while (!isUpToDate()) await joinOthers(); // oxlint-disable-line no-await-in-loop -- what they knew may have changed
  void navigator.locks?.request(WINDOW, { mode: 'shared' }, () => new Promise(() => undefined));
  answerNewWindows();
  noteWhileInSight();
  addEventListener('pagehide', noteWhileInSight);
  addEventListener('visibilitychange', noteSight);
  addEventListener('storage', startAnewOnce);
  // Also one that the browser brings back from its cache, and that has heard of nothing meanwhile.
  addEventListener('pageshow', () => {
    isStartingAnew = false;
    startAnewOnce();
  });
};

let isStartingAnew = false;

/** Who signs out empties the store entry by entry. A page that was sent away at each of them could crash. */
const startAnewOnce = () => {
  if (isStartingAnew || isUpToDate()) return;
  isStartingAnew = true;
  void restart();
};

const LONGEST_ABSENCE = 30 * 60_000;

const noteSight = () => localStorage.setItem(LAST_IN_SIGHT, String(Date.now()));

const noteWhileInSight = () => document.visibilityState === 'visible' && noteSight();

const isLongLeft = () => Date.now() - Number(localStorage.getItem(LAST_IN_SIGHT) ?? Date.now()) > LONGEST_ABSENCE;

/** Each window holds this lock as long as it is open. */
const WINDOW = 'window';

/**
 * Only a page that isn't secure can't tell. It looks without taking the lock: of windows that are brought back together each
 * would take another one's question for an open window.
 */
const isAlone = async () => {
  const locks = await navigator.locks?.query();
  return Boolean(locks) && !locks.held?.some(({ name }) => name === WINDOW);
};

const joinOthers = async () => {
  sessionStorage.clear();
  const entries = (await isAlone()) ? undefined : await askOthers();
  if (entries) {
    for (const [key, value] of Object.entries(entries)) sessionStorage.setItem(key, value);
  } else if (await isAlone()) {
    await forgetLeftData();
    // A closed window that is opened again holds nothing that counts.
    nameChange();
  } else sessionStorage.setItem(LAST_CHANGE, localStorage.getItem(LAST_CHANGE)!);
};

type Entries = Record<string, string>;
type Message = { entries?: Entries };

/* oxlint-disable unicorn/require-post-message-target-origin -- a channel reaches its own origin alone */
const CHANNEL = 'credentials';

/** A window may be busy drawing. One that the phone has put to sleep never answers. */
const LONGEST_WAIT = 2000;

const askOthers = async () => {
  const channel = new BroadcastChannel(CHANNEL);
  const answer = new Promise<Entries>((resolve) => {
    channel.addEventListener('message', ({ data: { entries } }: MessageEvent<Message>) => entries && resolve(entries));
  });
  channel.postMessage({} satisfies Message);
  try {
    return await withinTime(answer, LONGEST_WAIT);
  } catch {
    return undefined;
  } finally {
    channel.close();
  }
};

const answerNewWindows = () => {
  const channel = new BroadcastChannel(CHANNEL);
  channel.addEventListener('message', ({ data }: MessageEvent<Message>) => {
    if (!data.entries && isUpToDate()) channel.postMessage({ entries: { ...sessionStorage } } satisfies Message);
  });
};
