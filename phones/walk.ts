import { createPhone, type Phone } from './phone.ts';

/** With a part of a title as an argument, only those walks run. */
const [wanted = ''] = process.argv.slice(2);

const SYSTEMS = { Android: 'android', iPhone: 'ios' } as const;

const taken: string[] = [];
const passed: string[] = [];

let faults: string[] = [];
process.on('unhandledRejection', (error: Error) => faults.push(`Nobody caught: ${error.stack}`));

/** Goes through the app with a new phone. */
export const walk = async (kind: keyof typeof SYSTEMS, title: string, take: (phone: Phone) => Promise<void>) => {
  const name = `${kind}: ${title}`;
  if (!name.includes(wanted)) return;
  taken.push(name);
  const phone = createPhone(SYSTEMS[kind]);
  ({ faults } = phone.device);
  try {
    await take(phone);
    // Errors from late answers come late too.
    await phone.wait(3000);
    if (!phone.texts().length) faults.push('The screen is blank');
  } catch (error) {
    faults.unshift((error as Error).message);
  }
  const briefly = new Set(faults.map((fault) => fault.split('\n', 4).join('\n')));
  if (briefly.size) console.log([`✗ ${name}`, ...briefly].join('\n  '));
  else passed.push(name);
};

process.on('exit', () => {
  console.log(`${passed.length} of ${taken.length} walks passed: ${passed.join(', ')}`);
  if (!taken.length || passed.length < taken.length) process.exitCode = 1;
});
