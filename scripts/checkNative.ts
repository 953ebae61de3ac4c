// Generates the native projects in a folder of their own: the app's native settings must hold, without a warning, and
// ask Android for nothing that the app doesn't need.
import { once } from 'node:events';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { expo } from './expo.ts';

/** What for: all calls; notifications; the attribution of installs; the check of the person's face. */
const PERMISSIONS = ['INTERNET', 'VIBRATE', 'AD_ID', 'CAMERA', 'ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'];

const folder = mkdtempSync(join(tmpdir(), 'tarvio-'));
process.on('exit', () => rmSync(folder, { recursive: true }));
for (const name of ['package.json', 'app.json', 'app.config.js', 'assets']) {
  cpSync(name, join(folder, name), { recursive: true });
}
symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));

const prebuild = expo(['prebuild', '--no-install'], { CI: '1' }, { cwd: folder });
let output = '';
prebuild.stdout!.on('data', (text) => (output += text));
prebuild.stderr!.on('data', (text) => (output += text));
const [code] = await once(prebuild, 'close');

const askedFor = () => {
  const manifest = readFileSync(join(folder, 'android/app/src/main/AndroidManifest.xml'), 'utf8');
  const permissions = manifest.match(/<uses-permission [^>]+>/g) ?? [];
  return permissions
    .filter((permission) => !permission.includes('tools:node="remove"'))
    .map((permission) => /([A-Z_]+)"/.exec(permission)![1]!);
};

const faults =
  code === 0
    ? [
        ...output.split('\n').filter((line) => line.startsWith('»')),
        ...askedFor()
          .filter((name) => !PERMISSIONS.includes(name))
          .map((name) => `${name}: peça só o que o app usa (blockedPermissions em app.json)`),
      ]
    : [output];
for (const fault of faults) console.error(fault);
process.exit(faults.length ? 1 : 0);
