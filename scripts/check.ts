import { checks, conclude, run } from './steps.ts';

conclude(await Promise.all(checks.map(run)));
