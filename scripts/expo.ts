import { type SpawnOptions, spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** The settings for every Expo command: no requests to the outside. */
const SETTINGS = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/**
 * Only used code goes into the web's bundles. Phones' bundles would lose declarations that they need, and the app would end
 * at its start.
 */
const TREE_SHAKING = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' };

type Env = Record<string, string | undefined>;

export const expo = (args: string[], env: Env = {}, options: SpawnOptions = {}) =>
  spawn('expo', args, { ...options, env: { ...process.env, ...SETTINGS, ...env } });

/**
 * For what tests open. It must never ask the real services. So it gets no setting of a release, neither from `.env.local` nor
 * from the environment.
 */
export const settingsForTests = (): Env => {
  const names = Object.keys(process.env).filter(isForRelease);
  return { EXPO_NO_DOTENV: '1', ...Object.fromEntries(names.map((name) => [name, undefined])) };
};

export const expoForTests = (args: string[], env: Env = {}, options: SpawnOptions = {}) =>
  expo(args, { CI: '1', ...settingsForTests(), ...env }, options);

export const isForRelease = (setting: string) => /^(EXPO_PUBLIC|SENTRY|UPDATES|GOOGLE_SERVICES)_/.test(setting);

/** Exports the web build for the journeys and the bench. The app and its back end have the same address. */
export const exportWeb = async (folder: string, env: Record<string, string> = {}, args: string[] = []) => {
  const web = expoForTests(
    ['export', '--platform', 'web', '--output-dir', folder, ...args],
    { EXPO_PUBLIC_LOCAL_BACKEND: '/', ...TREE_SHAKING, ...env },
    { stdio: 'inherit' },
  );
  const [code] = await once(web, 'exit');
  if (code !== 0) return false;
  shortenNames(folder);
  if (!env.BENCH_FLOOR) fetchSignedInCodeAtOnce(folder);
  return true;
};

const SCRIPTS = '/_expo/static/js/web/';

/** `Home-` and 32 digits, or `__shared-`, 16 digits, `-` and 32 more. Eight of them are enough to tell the files apart. */
const LONG_NAME = /^(?:__shared-[\da-f]{16}-)?(.*[\da-f]{8})[\da-f]{24}\.js$/;

/**
 * For every import, the bundler lists the files that it needs. These are thousands of names, which were a tenth of the
 * start.
 */
const shortenNames = (folder: string) => {
  const files = readdirSync(join(folder, SCRIPTS));
  const names = new Map(files.map((name) => [name, name.replace(LONG_NAME, '$1.js')]));
  if (new Set(names.values()).size < files.length) throw new Error('Dois arquivos da web teriam o mesmo nome');

  for (const path of ['index.html', ...files.map((name) => SCRIPTS + name)]) {
    const text = readFileSync(join(folder, path), 'utf8');
    const changed = text.replaceAll(/(?<=\/_expo\/static\/js\/web\/)[\w.-]+\.js/g, (name) => names.get(name) ?? name);
    writeFileSync(join(folder, path), changed);
  }
  for (const [name, short] of names) renameSync(join(folder, SCRIPTS, name), join(folder, SCRIPTS, short));
};

/** The code for the first screens of a signed-in person. The first script would request it only piece by piece. */
const SIGNED_IN = ['navigationBundle', 'ServerData', 'TabOutlet'];

/** With this code, a file says that its modules are loaded. If one file replaces many, it must name them all. */
const SAYS_READY = /\(function\(\)\{var s=typeof document[^\n]+__expo_chunk_completion__[^\n]+\}\)\(\);/;

/**
 * Puts that code into one file. If somebody is signed in, the page loads it beside the first script. The app runs it at its
 * start (`navigation/Entrance.web.tsx`).
 */
const fetchSignedInCodeAtOnce = (folder: string) => {
  const read = (name: string) => readFileSync(join(folder, name), 'utf8');
  const code = readdirSync(join(folder, SCRIPTS))
    .filter((name) => /^(index|navigationBundle)-/.test(name))
    .map((name) => read(SCRIPTS + name))
    .join('\n');
  // For each later import, the bundler names its files: `"816":["/_expo/…/TabOutlet-….js", …]`.
  const lists = [...code.matchAll(/\["(\/_expo\/[^\]]+\.js)"\]/g)].map(([, list]) => list!.split('","'));
  const wanted = lists.filter(([first]) => SIGNED_IN.some((name) => first!.includes(`/${name}-`))).flat();
  const files = [...new Set(wanted)];
  const modules = files.map(read);
  if (modules.length === 0 || !modules.every((text) => SAYS_READY.test(text))) {
    throw new Error('O empacotador mudou a forma dos arquivos da web');
  }

  const ready = `for(const file of ${JSON.stringify(files)})(globalThis.__expo_chunk_completion__??=new Set()).add(new URL(file,document.baseURI).href);`;
  const whole = [...modules.map((text) => text.replace(SAYS_READY, '')), ready].join('\n');
  const file = `${SCRIPTS}signedIn-${createHash('md5').update(whole).digest('hex')}.js`;
  writeFileSync(join(folder, file), whole);

  const load = `<script>
    if (sessionStorage.getItem('USER_TOKEN')) {
      globalThis.signedInCode = '${file}';
      document.head.append(
        Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: signedInCode }),
      );
    }
  </script>`;
  writeFileSync(join(folder, 'index.html'), read('index.html').replace('</head>', `${load}\n</head>`));
};
