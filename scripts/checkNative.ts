// Generates the native projects in a temporary folder and checks them. The app's native settings must work without a
// warning, and must contain all that phones show and need. Android must ask for the permissions that the app needs, and for
// no others.
import { once } from 'node:events';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { expoForTests } from './expo.ts';

/** The reasons: all requests; notifications; the attribution of installs; the check of the person's face. */
const PERMISSIONS = ['INTERNET', 'VIBRATE', 'AD_ID', 'CAMERA', 'ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION'];

/** If app.json has a mistake here, Expo leaves these out or replaces them without a warning. */
const NEEDED = {
  'android/app/src/main/res/values/colors.xml': ['"splashscreen_background">#FFD500'],
  'android/app/src/main/res/mipmap-anydpi-v26/ic_launcher.xml': ['ic_launcher_foreground'],
  'android/app/src/main/AndroidManifest.xml': ['@drawable/notification_icon'],
  'ios/TarvioApp/SplashScreen.storyboard': ['SplashScreenBackground'],
  // If an app asks for a permission without a reason, an iPhone ends it.
  'ios/TarvioApp/Info.plist': [
    'NSCameraUsageDescription',
    'NSLocationWhenInUseUsageDescription',
    'NSPhotoLibraryAddUsageDescription',
    'NSUserTrackingUsageDescription',
  ],
};

/** Settings that packages add by themselves and that the app doesn't need. */
const UNWANTED = {
  // With this, an iPhone would start the app now and then, and its store asks for the reason.
  'ios/TarvioApp/Info.plist': ['UIBackgroundModes'],
  // Xcode can't sign an empty list of hosts.
  'ios/TarvioApp/TarvioApp.entitlements': ['associated-domains'],
};

const folder = mkdtempSync(join(tmpdir(), 'tarvio-'));
process.on('exit', () => rmSync(folder, { recursive: true }));
for (const name of ['package.json', 'app.json', 'app.config.js', 'assets']) {
  cpSync(name, join(folder, name), { recursive: true });
}
symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));

const prebuild = expoForTests(['prebuild', '--no-install'], {}, { cwd: folder });
let output = '';
prebuild.stdout!.on('data', (text) => (output += text));
prebuild.stderr!.on('data', (text) => (output += text));
const [code] = await once(prebuild, 'close');

const read = (file: string) => (existsSync(join(folder, file)) ? readFileSync(join(folder, file), 'utf8') : '');

const askedFor = () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  const permissions = manifest.match(/<uses-permission [^>]+>/g) ?? [];
  return permissions
    .filter((permission) => !permission.includes('tools:node="remove"'))
    .map((permission) => /([A-Z_]+)"/.exec(permission)![1]!);
};

/** Where app.json gives no reason for a permission, packages fill in an English one. */
const reasonsOfOthers = () => {
  const own = read('app.json');
  const reasons = read('ios/TarvioApp/Info.plist').matchAll(/<key>(\w+UsageDescription)<\/key>\s*<string>([^<]*)/g);
  return [...reasons].filter(([, , text]) => !own.includes(`"${text}"`)).map(([, name]) => name);
};

const faults =
  code === 0
    ? [
        ...output.split('\n').filter((line) => line.startsWith('»')),
        ...askedFor()
          .filter((name) => !PERMISSIONS.includes(name))
          .map((name) => `${name}: peça só o que o app usa (blockedPermissions em app.json)`),
        ...PERMISSIONS.filter((name) => !askedFor().includes(name)).map(
          (name) => `${name}: o app precisa desta permissão (permissions em app.json)`,
        ),
        ...reasonsOfOthers().map((name) => `${name}: diga às pessoas em português para que serve (app.json)`),
        ...Object.entries(NEEDED).flatMap(([file, texts]) =>
          texts.filter((text) => !read(file).includes(text)).map((text) => `${file}: falta ${text} (app.json)`),
        ),
        ...Object.entries(UNWANTED).flatMap(([file, texts]) =>
          texts.filter((text) => read(file).includes(text)).map((text) => `${file}: sobra ${text} (app.config.js)`),
        ),
      ]
    : [output];
for (const fault of faults) console.error(fault);
process.exit(faults.length ? 1 : 0);
