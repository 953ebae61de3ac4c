import { device } from './device.ts';

export const nothing = () => {};

/** Fails the walk, even where the app gets over it. */
export const complain = (what: string): never => {
  const message = `Nothing plays ${what}: read what its package does, and add it in phones/native (modules.ts leads there)`;
  device.faults.push(message);
  throw new Error(message);
};

/** What a module has under all names that it doesn't list. */
const OTHERS = Symbol('others');

/** Whatever else it is told changes nothing that could be seen here. */
export const silent = (known: object = {}) => ({ ...known, [OTHERS]: nothing });

/** Packages copy all constants that a module has, whether the app reads them or not. */
export const constants = (known: object) => ({ ...known, [OTHERS]: undefined });

/** Any module may be listened to. */
const LISTENING = { addListener: () => ({ remove: nothing }), removeListeners: nothing };

/** Has nothing but what is written here. */
export const strict = (name: string, module: object): object =>
  new Proxy(module as { [OTHERS]?: unknown }, {
    get: (target, key, self) => {
      // `await` looks for a `then` everywhere.
      if (key in target || typeof key === 'symbol' || key === 'then') return Reflect.get(target, key, self);
      if (key in LISTENING) return Reflect.get(LISTENING, key);
      const isCall = /sync$/i.test(key);
      return target[OTHERS] || (OTHERS in target && !isCall) ? target[OTHERS] : complain(`${name}.${key}`);
    },
  });

type Listener = (...values: unknown[]) => unknown;

/** The class on which those of Expo's packages stand. */
export class SharedObject {
  listeners: Record<string, Set<Listener>> = {};

  addListener(event: string, listener: Listener) {
    (this.listeners[event] ??= new Set()).add(listener);
    return { remove: () => this.removeListener(event, listener) };
  }
  removeListener(event: string, listener: Listener) {
    this.listeners[event]?.delete(listener);
  }
  removeAllListeners(event: string) {
    delete this.listeners[event];
  }
  emit(event: string, ...values: unknown[]) {
    for (const listener of this.listeners[event] ?? []) listener.apply(this, values);
  }
  release() {}
}
Object.setPrototypeOf(SharedObject.prototype, strict('SharedObject', Object.prototype));
