import { type ChildProcess, spawn } from 'node:child_process';

import { requireBrowser } from './browser.ts';

/** Runs one step, and shows what it printed where it failed or where that is worth reading. */
const run = async (name: string, start: () => ChildProcess, { showOutput = false } = {}) => {
  const began = Date.now();
  const step = start();
  let output = '';
  step.stdout?.on('data', (text) => (output += text));
  step.stderr?.on('data', (text) => (output += text));
  const code = await new Promise<number | null>((ended) => step.on('close', ended));
  const seconds = ((Date.now() - began) / 1000).toFixed(1);
  if (code !== 0 || showOutput) console.log(output.trim());
  console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)\n`);
  return code === 0;
};

const command = (name: string, ...args: string[]) => spawn(name, args, { env: { ...process.env, FORCE_COLOR: '0' } });

const script = (name: string) => command(process.execPath, ...process.execArgv, `scripts/${name}.ts`);

const journeys = async () => {
  const built = await run('pacote da web', () => script('web'));
  return built && run('jornadas no navegador', () => command('playwright', 'test'), { showOutput: true });
};

const phones = async () => {
  const [isBuilt, isSound] = await Promise.all([
    run('pacotes de Android e iOS', () => script('phones')),
    run('projetos nativos', () => script('checkNative')),
  ]);
  const walks = () => command('npm', 'run', '--silent', 'walks');
  return isBuilt && (await run('percursos em Android e iPhone', walks, { showOutput: true })) && isSound;
};

await requireBrowser();

const quick = await Promise.all([
  run('tipos', () => command('tsc')),
  run('lint', () => command('oxlint')),
  run('formatação', () => command('oxfmt', '--check')),
  run('back end local', () => script('checkBackend')),
]);
const slow = [await run('testes', () => command('jest'), { showOutput: true }), await journeys(), await phones()];

const results = [...quick, ...slow];
console.log(`${results.filter(Boolean).length} passed, ${results.filter((ok) => !ok).length} failed`);
process.exit(results.every(Boolean) ? 0 : 1);
