import { type SpawnOptions, spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** What every Expo command runs with: no calls to the outside. */
const SETTINGS = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/**
 * Only the code that is used goes into the web's bundles. Those of phones would lose declarations that they need, and end
 * at their start.
 */
const TREE_SHAKING = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' };

export const expo = (args: string[], env: Record<string, string> = {}, options: SpawnOptions = {}) =>
  spawn('expo', args, { ...options, env: { ...process.env, ...SETTINGS, ...env } });

/** Exports the web build of the journeys and the bench: app and back end from one address. */
export const exportWeb = async (folder: string, env: Record<string, string> = {}, args: string[] = []) => {
  const web = expo(
    ['export', '--platform', 'web', '--output-dir', folder, ...args],
    { CI: '1', EXPO_PUBLIC_LOCAL_BACKEND: '', ...TREE_SHAKING, ...env },
    { stdio: 'inherit' },
  );
  const [code] = await once(web, 'exit');
  if (code !== 0) return false;
  shortenNames(folder);
  if (!env.BENCH_FLOOR) fetchSignedInCodeAtOnce(folder);
  return true;
};

const SCRIPTS = '/_expo/static/js/web/';

/** `Home-` and 32 digits, or `__shared-`, 16 digits, `-` and 32 more. Eight of them tell the files apart. */
const LONG_NAME = /^(?:__shared-[\da-f]{16}-)?(.*[\da-f]{8})[\da-f]{24}\.js$/;

/** With every import the bundler lists the files that it needs, thousands in all: their names were a tenth of the start. */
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

/** What somebody who is signed in will see: the first script would only ask for it piece by piece. */
const SIGNED_IN = ['navigationBundle', 'ServerData', 'TabOutlet'];

/** By this a file says that its modules are there. In a file of many the names of all have to be given. */
const SAYS_READY = /\(function\(\)\{var s=typeof document[^\n]+__expo_chunk_completion__[^\n]+\}\)\(\);/;

/**
 * Lays that code into one file, which the page fetches beside the first script where somebody is signed in. The app runs
 * it when it begins (`navigation/Entrance.web.tsx`).
 */
const fetchSignedInCodeAtOnce = (folder: string) => {
  const read = (name: string) => readFileSync(join(folder, name), 'utf8');
  const code = readdirSync(join(folder, SCRIPTS))
    .filter((name) => /^(index|navigationBundle)-/.test(name))
    .map((name) => read(SCRIPTS + name))
    .join('\n');
  // The bundler names the files of each later import: `"816":["/_expo/…/TabOutlet-….js", …]`.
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
