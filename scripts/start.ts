import { startBackend } from './backend.ts';
import { expo } from './expo.ts';

const PORT = process.env.PORT ?? '8081';

const backend = startBackend({ stdio: 'inherit' });
const app = expo(['start', '--web', '--port', PORT], { BROWSER: 'none' }, { stdio: 'inherit' });

console.log(`\nTarvio: abra http://localhost:${PORT} (a primeira abertura leva alguns segundos)\n`);

const stop = () => {
  backend.kill();
  app.kill();
};
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, stop);
app.on('exit', stop);
backend.on('exit', (code) => {
  if (code) app.kill();
});
