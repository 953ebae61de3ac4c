import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const isExecutable = (file: string) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

const onPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder: string) => NAMES.map((name) => join(folder, name)))
    .find(isExecutable);

/** The browser of the journeys: the one that CHROMIUM_PATH names, or the first on PATH. */
export const findBrowser = () => process.env.CHROMIUM_PATH || onPath();

/** Finds a browser, gets one where that is nobody's own machine, or says how to. */
export const requireBrowser = () => {
  if (!findBrowser() && process.env.CI === 'true' && isExecutable('/usr/bin/apt-get')) {
    console.log('Instalando o Chromium…');
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: ['ignore', 'ignore', 'inherit'] });
  }
  const browser = findBrowser();
  if (browser) return browser;
  throw new Error(
    'As jornadas precisam do Chromium ou do Chrome. Instale um deles (no Debian: apt-get install chromium) ou diga onde está em CHROMIUM_PATH.',
  );
};
