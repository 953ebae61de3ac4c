import { randomUUID } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { setImmediate } from 'node:timers/promises';

import { createBackend } from '../backend/app.ts';
import { createBackendState } from '../backend/backend.ts';
import { makeToken } from '../backend/signedIn.ts';
import { createEngine } from './engine.ts';
import type { Device } from './native/device.ts';
import type { Name } from './native/screen.ts';

const FOLDER = 'dist/phones';

const findBundle = (system: Device['system']) => {
  if (!existsSync(FOLDER)) throw new Error('There are no bundles yet: npm run phones');
  const { fileMetadata } = JSON.parse(readFileSync(`${FOLDER}/metadata.json`, 'utf8'));
  return `${FOLDER}/${fileMetadata[system].bundle}`;
};

export const PHONE = '11987654321';

/** How long a person looks for something, on the phone's clock. */
const PATIENCE = 40_000;

/** On this computer's clock. */
const LONGEST_ANSWER = 5000;

/** A look for an answer that takes longer finds this computer busy. */
const LONGEST_LOOK = 10;

/** Nobody presses faster than this. */
const BETWEEN_PRESSES = 500;

/** A new phone with the app installed, and its own back end. */
export const createPhone = (system: Device['system']) => {
  const backend = createBackendState();
  const { request } = createBackend(backend);
  const device: Device = {
    system,
    disk: { secrets: {}, stores: {}, rows: {}, files: {} },
    now: Date.now(),
    isOnline: true,
    isInFront: false,
    isAllowing: true,
    badge: 0,
    keychainTakes: 0,
    request: async (address, call) => request(address, call as RequestInit),
    awaited: new Set(),
    randomUUID,
    faults: [],
    deeds: [],
  };
  let app: typeof import('./native/app.ts');

  /**
   * While an answer is on its way, the phone's clock stands still. If the answer doesn't come, or a walk holds it, the
   * clock goes on.
   */
  const settle = async () => {
    let left = LONGEST_ANSWER;
    do {
      const began = performance.now();
      await setImmediate(); // oxlint-disable-line no-await-in-loop -- one look after the other
      left -= Math.min(performance.now() - began, LONGEST_LOOK);
    } while (device.awaited.size && left > 0);
    device.awaited.clear();
  };

  /** Lets the phone's time pass until `isSo` is true. */
  const wait = async (milliseconds: number, isSo = () => false) => {
    const end = device.now + milliseconds;
    do {
      await settle(); // oxlint-disable-line no-await-in-loop -- one moment after the other
      if (isSo()) return true;
    } while (app.goOn(end));
    return false;
  };

  const until = async (isSo: () => boolean, fault: string) => {
    if (!(await wait(PATIENCE, isSo))) throw new Error(`${fault}. There is: ${app.texts().join(' | ')}`);
  };

  const read = async () => {
    const engine = createEngine(device);
    app = (await engine.load('./native/app.ts')) as typeof app;
    engine.run(findBundle(system));
  };

  /** Types key by key, at the place where a tap put the caret. Without a place, it replaces the field's text. */
  const typeAt = async (label: string, text: string, place?: number) => {
    await until(() => app.tap(label, place), `There is no field ${label}`);
    for (const key of text) {
      app.pressKey(key);
      await settle(); // oxlint-disable-line no-await-in-loop -- the app answers each
    }
    app.leaveField();
  };

  return {
    backend,
    device,
    wait,
    until,

    /** Signs up a person with a vehicle. Returns the token for their phone. */
    signUp: (plate: string) => {
      const { id } = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate)!;
      const user = { id: 'maria', phone: PHONE, name: 'Maria Souza', completedOnboarding: true };
      backend.db.users[PHONE] = { ...user, vehicleIds: [id], lastVehicleId: id };
      return makeToken(user.id);
    },

    /** Opens the app. If it was open, it ends first. */
    open: async () => {
      device.isInFront = true;
      await read();
      app.start();
    },
    close: () => {
      device.isInFront = false;
    },
    /** Google has a message for the app, and starts the app if necessary. */
    receive: async (topic: string, data: Record<string, string> = {}) => {
      if (!device.google?.topics.has(topic)) throw new Error(`The phone doesn't listen to ${topic}`);
      if (!device.isInFront) await read();
      void app.deliver(topic, data);
    },

    texts: () => app.texts(),
    /** What TalkBack or VoiceOver says on its way through the screen. A stop without a name fails the walk. */
    hear: () => app.hear(),
    sees: (name: Name) => until(() => app.shows(name), `Nobody sees ${name}`),
    press: async (name: Name) => {
      await wait(BETWEEN_PRESSES);
      device.faults.push(...app.hear().filter((stop) => stop.startsWith('Nothing')));
      await until(() => app.press(name), `Nobody can press ${name}`);
    },
    /** Fills fields by their labels. */
    type: async (fields: Record<string, string>) => {
      for (const [label, text] of Object.entries(fields)) await typeAt(label, text); // oxlint-disable-line no-await-in-loop -- as people do
    },
    typeAt,
    /** Presses Android's back button. */
    goBack: async () => {
      await wait(BETWEEN_PRESSES);
      app.goBack();
    },
    /** Waits until the phone has done something for the app that no screen shows. Each time counts once. */
    does: (deed: string) =>
      until(() => device.deeds.splice(0).some((one) => one.startsWith(deed)), `The phone doesn't ${deed}`),
  };
};

export type Phone = ReturnType<typeof createPhone>;
