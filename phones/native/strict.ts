import { device } from './device.ts';

export const nothing = () => {};

/** Fails the walk, even if the app handles the error. */
export const complain = (what: string): never => {
  const message = `Nothing plays ${what}: read what its package does, and add it in phones/native (modules.ts leads there)`;
  device.faults.push(message);
  throw new Error(message);
};

/** The value for all names that a module doesn't list. */
const OTHERS = Symbol('others');

/** All other functions do nothing, because their effect couldn't be seen here. */
export const silent = (known: object = {}) => ({ ...known, [OTHERS]: nothing });

/** Packages copy all constants of a module, even those that the app doesn't read. */
export const constants = (known: object) => ({ ...known, [OTHERS]: undefined });

/** Every module accepts listeners. */
const LISTENING = { addListener: () => ({ remove: nothing }), removeListeners: nothing };

/** Allows only the names that the module lists here. */
export const strict = (name: string, module: object): object =>
  new Proxy(module as { [OTHERS]?: unknown }, {
    get: (target, key, self) => {
      // `await` looks for a `then` on every value.
      if (key in target || typeof key === 'symbol' || key === 'then') return Reflect.get(target, key, self);
      if (key in LISTENING) return Reflect.get(LISTENING, key);
      const isCall = /sync$/i.test(key);
      return target[OTHERS] || (OTHERS in target && !isCall) ? target[OTHERS] : complain(`${name}.${key}`);
    },
  });

type Listener = (...values: unknown[]) => unknown;

/** The base class of the modules in Expo's packages. */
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
