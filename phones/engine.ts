import { readFileSync } from 'node:fs';
import { stripTypeScriptTypes } from 'node:module';
import { createContext, runInContext, Script, SourceTextModule } from 'node:vm';

/** The parts of Node that Hermes, the phones' engine, doesn't have. */
const MISSING = `
  Array.fromAsync Array.prototype.toSorted ArrayBuffer.prototype.resize ArrayBuffer.prototype.transfer
  AsyncDisposableStack Atomics DisposableStack Float16Array JSON.rawJSON RegExp.escape SharedArrayBuffer WebAssembly
  Intl.DisplayNames Intl.DurationFormat Intl.ListFormat Intl.Locale Intl.PluralRules Intl.RelativeTimeFormat
  Intl.Segmenter Intl.supportedValuesOf
`;

/** What Hermes has besides the language itself. Without `hasPromise`, React Native would bring its own promises. */
const ADDED = { TextEncoder, TextDecoder, atob, btoa, HermesInternal: { hasPromise: () => true } };

const scripts = new Map<string, Script>();

/**
 * An engine without any part of Node. The code that plays the phone (`native/`) runs in it too. The app wouldn't recognise
 * an array or an error from outside the engine.
 */
export const createEngine = (device: object) => {
  const context = createContext({ ...ADDED, device });
  for (const name of MISSING.trim().split(/\s+/)) runInContext(`delete ${name}`, context);

  const modules = new Map<string, SourceTextModule>();
  const read = (address: string) => {
    const known = modules.get(address);
    if (known) return known;
    const code = stripTypeScriptTypes(readFileSync(new URL(address), 'utf8'));
    const module = new SourceTextModule(code, { context, identifier: address });
    modules.set(address, module);
    return module;
  };

  return {
    /** Runs one of our modules, and returns its exports. */
    load: async (name: string) => {
      const module = read(new URL(name, import.meta.url).href);
      await module.link((path, { identifier }) => read(new URL(path, identifier).href));
      await module.evaluate();
      return module.namespace;
    },
    run: (file: string) => {
      const script = scripts.get(file) ?? new Script(readFileSync(file, 'utf8'), { filename: file });
      scripts.set(file, script);
      script.runInContext(context);
    },
  };
};
