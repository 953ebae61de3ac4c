import { createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';

import { startBackend } from './backend.ts';
import { expo } from './expo.ts';

const PORT = process.env.PORT || '8081';
const BACKEND_PORT = process.env.BACKEND_PORT || '4000';

const isFree = (port: string) =>
  new Promise<boolean>((tell) => {
    const trial = createServer();
    trial.once('error', () => tell(false));
    trial.listen(Number(port), '127.0.0.1', () => trial.close(() => tell(true)));
  });

/** `other` is for the other server. */
const findFreePort = async (port: string, other: string): Promise<string> =>
  port !== other && (await isFree(port)) ? port : findFreePort(String(Number(port) + 1), other);

const backendPort = await findFreePort(BACKEND_PORT, PORT);
const free = [backendPort, await findFreePort(PORT, backendPort)];
const taken = [BACKEND_PORT, PORT].filter((port) => !free.includes(port));
// With two servers on one port, people would get a stack trace or another server's page.
if (taken.length > 0) {
  const choice = `BACKEND_PORT=${free[0]} PORT=${free[1]} npm start`;
  console.error(`Porta em uso: ${taken.join(' e ')}. Feche o que a usa ou escolha outra: ${choice}`);
  process.exit(1);
}

const address = `http://localhost:${PORT}`;
const backend = startBackend({ stdio: 'inherit' });
// If the back end has its own port, the app uses that port too.
const moved = BACKEND_PORT !== '4000' && !process.env.EXPO_PUBLIC_LOCAL_BACKEND;
const settings: Record<string, string> = moved ? { EXPO_PUBLIC_LOCAL_BACKEND: `http://localhost:${BACKEND_PORT}` } : {};
// The bundler hands out `.env.local` with its secrets, so it listens on this computer only. By itself it would then turn
// Android's emulators away. With this name it doesn't, and metro.config.js checks who asks.
const local = { BROWSER: 'none', REACT_NATIVE_PACKAGER_HOSTNAME: 'localhost' };
// Expo Go lacks the app's native modules. So there is no code for it to scan, and the keys open the app's own build, by its
// name, not by a link.
const ownBuild = ['--dev-client', '--scheme', ''];
const app = expo(
  ['start', '--web', '--localhost', '--port', PORT, ...ownBuild],
  { ...local, ...settings, EXPO_NO_QR_CODE: '1' },
  { stdio: 'inherit' },
);

const stop = () => {
  backend.kill();
  app.kill();
};
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, stop);
app.on('exit', stop);
backend.on('exit', (code) => {
  if (code) app.kill();
});

const answers = () =>
  fetch(address, { method: 'HEAD' }).then(
    () => true,
    () => false,
  );
while (app.exitCode === null && !(await answers())) await wait(500); // oxlint-disable-line no-await-in-loop
if (app.exitCode === null) console.log(`\nTarvio: abra ${address} (a primeira abertura leva alguns segundos)\n`);
