import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join, resolve } from 'node:path';

import { chromium } from '@playwright/test';

import { installPackagedChromium } from './packagedChromium.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** Where Chrome stands without being on PATH. */
const PLACES = ['/Applications/Google Chrome.app/Contents/MacOS/Google Chrome', '/opt/google/chrome/chrome'];

const PACKAGED = resolve('node_modules/.cache/chromium');

/**
 * The browser of the journeys: the one that CHROMIUM_PATH names, an installed one, or one that `requireBrowser` got
 * earlier.
 */
export const findBrowser = () => process.env.CHROMIUM_PATH || places().find(isExecutable);

/** Finds a browser, or gets one that needs neither root nor anything else of the machine. */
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
