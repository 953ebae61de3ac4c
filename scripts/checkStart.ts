// Runs `npm start`, opens the app there, and goes on to the second screen: its code comes in another way than in a build.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { createInterface } from 'node:readline';

import { chromium } from '@playwright/test';

import { findBrowser } from './browser.ts';
import { settingsForTests } from './expo.ts';

const findFreePort = async () => {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as { port: number };
  server.close();
  return String(port);
};

const [PORT, BACKEND_PORT] = await Promise.all([findFreePort(), findFreePort()]);
const env = { ...process.env, ...settingsForTests(), PORT, BACKEND_PORT };
const start = spawn(process.execPath, [...process.execArgv, 'scripts/start.ts'], {
  env,
  stdio: ['ignore', 'pipe', 'inherit'],
});
start.on('exit', () => process.exit(1));
process.on('exit', () => start.kill());

for await (const line of createInterface(start.stdout)) {
  console.log(line);
  if (line.startsWith('Tarvio: abra')) break;
}
const { ok } = await fetch(`http://localhost:${BACKEND_PORT}/remote-config`);
if (!ok) throw new Error('O back end não respondeu');

const browser = await chromium.launch({ executablePath: findBrowser() });
const page = await browser.newPage();
// On a slow machine, the first bundles take minutes.
page.setDefaultTimeout(600_000);
await page.goto(`http://localhost:${PORT}`);
await page.getByRole('button', { name: 'Começar' }).click();
const heading = await page.getByRole('heading', { name: /^(Qual o número|Não conseguimos)/ }).innerText();
await browser.close();
if (heading.startsWith('Não')) throw new Error(`O app não abre: ${heading}`);
process.exit(0);
