import { requireBrowser } from './browser.ts';
import { checks, command, commandWith, conclude, run, type Step } from './steps.ts';

const script = (name: string, file: string): Step => ({
  name,
  start: () => command(process.execPath, ...process.execArgv, `scripts/${file}.ts`),
});

/** Also names the tests that needed a second try. */
const unitTests: Step = {
  name: 'testes',
  start: () => commandWith({ SECOND_TRY: '1' }, 'jest'),
  summary: /^Tests: |RETRY ERRORS/,
};

/** Tests that needed a second try are listed below "flaky". */
const journeys: Step = {
  name: 'jornadas no navegador',
  start: () => command('playwright', 'test'),
  summary: /^ +\d+ (passed|flaky)|^ {4}\S+\.spec\.ts/,
};

/** In these, people change most, and then look at it. */
const CHANGES = ['account', 'assistance', 'checkout', 'documents', 'notices', 'orders', 'signUp'];

const lateJourneys: Step = {
  ...journeys,
  name: 'jornadas com serviços atrasados',
  start: () => commandWith({ LAG: '3000' }, 'playwright', 'test', ...CHANGES.map((name) => `${name}.spec`)),
};

const walks: Step = { name: 'percursos em Android e iPhone', start: () => command('npm', 'run', '--silent', 'walks') };

const quick = await Promise.all(checks.map(run));
if (!quick.every(Boolean)) conclude(quick);

await requireBrowser();
const start = await run(script('npm start', 'checkStart'));
const tests = await run(unitTests);
const web = (await run(script('pacote da web', 'web'))) && (await run(journeys)) && (await run(lateJourneys));
const [isBuilt, isSound] = await Promise.all([
  run(script('pacotes de Android e iOS', 'phones')),
  run(script('projetos nativos', 'checkNative')),
]);
const phones = isBuilt && (await run(walks));

conclude([...quick, start, tests, web, phones, isSound]);
