// Runs before start, test and bench. It installs the packages of the lock file if they are missing. It is plain JavaScript,
// because it may run on an older Node than the project's own.
import { spawnSync } from 'node:child_process';
import { statSync } from 'node:fs';

const changedAt = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;

if (changedAt('node_modules/.package-lock.json') < changedAt('package-lock.json')) {
  console.log('Instalando as dependências…');
  const { status } = spawnSync('npm', ['install', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: 'inherit' });
  process.exit(status ?? 1);
}
