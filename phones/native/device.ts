/** What stays on a phone when the app ends. A walk may put something there before it opens the app. */
export type Disk = {
  /** The keystore of Android, the keychain of an iPhone. What the former app kept there begins with "server ". */
  secrets: Record<string, string>;
  /** The app's MMKV stores, by their ids. */
  stores: Record<string, Record<string, string | number | boolean>>;
  /** The rows of AsyncStorage. */
  rows: Record<string, string>;
  /** By their paths. A folder is `null`. */
  files: Record<string, Uint8Array | null>;
};

/** What Google's push service keeps of an app whose build names its file. */
export type Google = {
  topics: Set<string>;
  /** What wakes the app for a message. */
  task?: string;
};

export type Call = { method: string; headers: [string, string][]; body: Uint8Array | null };

/** What the walk, out in Node, and the phone's native side have in common. */
export type Device = {
  system: 'android' | 'ios';
  disk: Disk;
  /** The phone's clock, in milliseconds. */
  now: number;
  isOnline: boolean;
  /** Somebody looks at the app. A message can wake it without that. */
  isInFront: boolean;
  google?: Google;
  /** The number on the app's icon. */
  badge: number;
  /** How long it looks for a secret of the former app's, in milliseconds. */
  keychainTakes: number;
  request: (address: string, call: Call) => Promise<Response>;
  /** What this computer is doing for the phone, whose clock stands still meanwhile. */
  awaited: Set<Promise<unknown>>;
  randomUUID: () => string;
  /** What went wrong, whether somebody could see it or not. */
  faults: string[];
  /** What the phone did for the app that no screen shows: "copy …". */
  deeds: string[];
};

export const { device } = globalThis as unknown as { device: Device };

export const isAndroid = device.system === 'android';

/** Runs code of the app. On a phone an error that it lets through would end it. */
export const run = (code: () => unknown) => {
  try {
    code();
  } catch (error) {
    device.faults.push(`The app ends: ${(error as Error).stack}`);
  }
};
