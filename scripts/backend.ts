import { type SpawnOptions, spawn } from 'node:child_process';

/** Starts the local back end as a process of its own. */
export const startBackend = (options: SpawnOptions) =>
  spawn(process.execPath, [...process.execArgv, 'backend/server.ts'], options);
