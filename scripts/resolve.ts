import { registerHooks } from 'node:module';

const SOURCE = new URL('../src/', import.meta.url).href;

/**
 * The back end reads files of the app, which are written for the bundler. There, `@/` means `src/`, and a file name may
 * lack its extension.
 */
registerHooks({
  resolve: (name, context, next) => {
    const file = name.startsWith('@/') ? SOURCE + name.slice(2) : name;
    const isOurs = file !== name || (name.startsWith('.') && !context.parentURL?.includes('/node_modules/'));
    return next(isOurs && !/\.\w+$/.test(file) ? `${file}.ts` : file, context);
  },
});
