import { expo, webExport } from './expo.ts';

const { args, env } = webExport('dist/web');
expo(args, env, { stdio: 'inherit' }).on('exit', (code) => process.exit(code ?? 1));
