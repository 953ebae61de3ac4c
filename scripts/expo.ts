import { type SpawnOptions, spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { once } from 'node:events';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** What every Expo command runs with: no calls to the outside, and only the code that is used in the bundles. */
const SETTINGS = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_TREE_SHAKING: '1',
};

export const expo = (args: string[], env: Record<string, string> = {}, options: SpawnOptions = {}) =>
  spawn('expo', args, { ...options, env: { ...process.env, ...SETTINGS, ...env } });

/** Exports the web build of the journeys and the bench: app and back end from one address. */
export const exportWeb = async (folder: string, env: Record<string, string> = {}, args: string[] = []) => {
  const web = expo(
    ['export', '--platform', 'web', '--output-dir', folder, ...args],
    { CI: '1', EXPO_PUBLIC_LOCAL_BACKEND: '', ...env },
    { stdio: 'inherit' },
  );
  const [code] = await once(web, 'exit');
  if (code === 0 && !env.BENCH_FLOOR) fetchSignedInCodeAtOnce(folder);
  return code === 0;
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
  const scripts = '/_expo/static/js/web/';
  const read = (name: string) => readFileSync(join(folder, name), 'utf8');
  const code = readdirSync(join(folder, scripts))
    .filter((name) => /^(index|navigationBundle)-/.test(name))
    .map((name) => read(scripts + name))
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
  const file = `${scripts}signedIn-${createHash('md5').update(whole).digest('hex')}.js`;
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
