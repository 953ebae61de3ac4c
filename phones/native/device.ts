/** The data that stay on a phone when the app ends. A walk may add some before it opens the app. */
export type Disk = {
  /** The keystore of Android or the keychain of an iPhone. Entries of the former app begin with "server ". */
  secrets: Record<string, string>;
  /** The app's MMKV stores, by their ids. */
  stores: Record<string, Record<string, string | number | boolean>>;
  /** The rows of AsyncStorage. */
  rows: Record<string, string>;
  /** The files by their paths. A folder is `null`. */
  files: Record<string, Uint8Array | null>;
};

/** The data that Google's push service keeps for an app, if the build names its file. */
export type Google = {
  topics: Set<string>;
  /** Google can't be reached. */
  isAway?: boolean;
  /** The task that starts the app for a message. */
  task?: string;
};

export type Call = { method: string; headers: [string, string][]; body: Uint8Array | null };

/** The data that the walk, in Node, shares with the phone's native side. */
export type Device = {
  system: 'android' | 'ios';
  disk: Disk;
  /** The phone's clock, in milliseconds. */
  now: number;
  isOnline: boolean;
  /** A person looks at the app. A message can start the app without that. */
  isInFront: boolean;
  google?: Google;
  /** The person's answer to each question for a permission, and what they have set later. */
  isAllowing: boolean;
  /** The text of the QR code in front of the camera. */
  codeInSight?: string;
  /** The number on the app's icon. */
  badge: number;
  /** How long the phone looks for a secret of the former app, in milliseconds. */
  keychainTakes: number;
  request: (address: string, call: Call) => Promise<Response>;
  /** This computer's work for the phone. The phone's clock stands still meanwhile. */
  awaited: Set<Promise<unknown>>;
  randomUUID: () => string;
  /** All errors, visible or not. */
  faults: string[];
  /** What the phone did for the app without showing it on a screen, such as "copy …". */
  deeds: string[];
};

export const { device } = globalThis as unknown as { device: Device };

export const isAndroid = device.system === 'android';

/** Runs code of the app. On a phone, an uncaught error would end the app. */
export const run = (code: () => unknown) => {
  try {
    code();
  } catch (error) {
    device.faults.push(`The app ends: ${(error as Error).stack}`);
  }
};
