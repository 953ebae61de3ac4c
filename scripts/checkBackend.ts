// Starts the back end like `npm start`, where only Node reads its files, and checks that it answers.
import { once } from 'node:events';
import { createInterface } from 'node:readline';

import { startBackend } from './backend.ts';

const server = startBackend({ stdio: ['ignore', 'pipe', 'inherit'], env: { ...process.env, BACKEND_PORT: '0' } });
server.on('exit', () => process.exit(1));
process.on('exit', () => server.kill());

const [greeting] = await once(createInterface(server.stdout!), 'line');
const address = /http\S+/.exec(greeting)![0];
const { ok, status } = await fetch(`${address}/remote-config`);
if (!ok) console.error(`O back end respondeu ${status}`);
process.exit(ok ? 0 : 1);
