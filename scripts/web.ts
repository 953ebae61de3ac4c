import { exportWeb } from './expo.ts';

process.exit((await exportWeb('dist/web')) ? 0 : 1);
