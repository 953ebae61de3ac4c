import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';

import { chromium } from '@playwright/test';

import { installPackagedChromium } from './packagedChromium.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** Places where Chrome may be without being on PATH. */
const PLACES = ['/Applications/Google Chrome.app/Contents/MacOS/Google Chrome', '/opt/google/chrome/chrome'];

const PACKAGED = resolve('node_modules/.cache/chromium');

/**
 * The browser for the journeys: the one in CHROMIUM_PATH, an installed one, or one that `requireBrowser` downloaded
 * earlier.
 */
export const findBrowser = () => process.env.CHROMIUM_PATH || places().find(isExecutable);

/** Finds a browser, or downloads one. That one needs neither root nor other software on the machine. */
export const requireBrowser = async () => {
  if (findBrowser()) return;
  console.log('Nenhum Chromium nem Chrome por aqui: baixando um…');
  if (process.platform === 'linux' && process.arch === 'x64') await installPackagedChromium(PACKAGED);
  else spawnSync('playwright', ['install', '--no-shell', 'chromium'], { stdio: 'inherit' });
  if (findBrowser()) return;
  throw new Error(
    'As jornadas precisam do Chromium ou do Chrome. Instale um deles ou diga onde está em CHROMIUM_PATH.',
  );
};

const places = () => [
  ...(process.env.PATH ?? '').split(delimiter).flatMap((folder: string) => NAMES.map((name) => join(folder, name))),
  ...PLACES,
  join(PACKAGED, 'start'),
  chromium.executablePath(),
];

const isExecutable = (file: string) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};
