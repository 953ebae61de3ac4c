import { type ChildProcess, spawn } from 'node:child_process';

export type Step = {
  name: string;
  start: () => ChildProcess;
  /** The lines to print from the output of a step that passed. */
  summary?: RegExp;
};

/** Prints that a step begins and how it ended. If it failed, this also prints its output. */
export const run = async ({ name, start, summary }: Step) => {
  console.log(`· ${name}…`);
  const began = Date.now();
  const step = start();
  let output = '';
  step.stdout?.on('data', (text) => (output += text));
  step.stderr?.on('data', (text) => (output += text));
  const code = await new Promise<number | null>((ended) => step.on('close', ended));
  const seconds = ((Date.now() - began) / 1000).toFixed(1);
  const lines = code === 0 ? output.split('\n').filter((line) => summary?.test(line)) : [output.trim()];
  console.log([`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`, ...lines].join('\n'));
  return code === 0;
};

export const command = (name: string, ...args: string[]) => commandWith({}, name, ...args);

export const commandWith = (settings: Record<string, string>, name: string, ...args: string[]) =>
  spawn(name, args, { env: { ...process.env, ...settings, FORCE_COLOR: '0' } });

/** These find most mistakes in seconds. */
export const checks: Step[] = [
  { name: 'tipos', start: () => command('tsc') },
  { name: 'lint', start: () => command('oxlint') },
  { name: 'formatação', start: () => command('oxfmt', '--check') },
  { name: 'código sem uso', start: () => command('knip', '--production', '--no-progress') },
];

/** Ends the process with the number of steps that passed and failed. */
export const conclude = (results: boolean[]): never => {
  const failed = results.filter((ok) => !ok).length;
  console.log(`${results.length - failed} passed, ${failed} failed`);
  process.exit(failed ? 1 : 0);
};
