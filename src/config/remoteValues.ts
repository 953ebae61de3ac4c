import { readRemoteValue, type RemoteType } from './remoteReader';
import type { RemoteKey, RemoteRecord } from './remoteRecord';
import { remoteState } from './remoteState';

/**
 * A field of the remote record. It is null until the record has been loaded, and `undefined` if the record lacks the field.
 */
export const getConfig = <Name extends keyof RemoteRecord>(name: Name) =>
  remoteState.record && remoteState.record[name];

/** Loads the remote record once. Its values stay the same until the app starts again. */
export const getAllRemoteConfigs = async () => {
  remoteState.record ??= getRemoteConfigByKey<RemoteRecord | null>('remote_config', 'json', null);
  if (remoteState.record) for (const run of waiting) run();
  return remoteState.record ?? {};
};

export const isConfigured = () => remoteState.record !== null;

const waiting = new Set<() => void>();

/** Runs `run` once the remote record is there, or at once if it is there already. The returned function cancels that. */
export const whenConfigured = (run: () => void) => {
  const runOnce = () => {
    waiting.delete(runOnce);
    run();
  };
  if (remoteState.record) run();
  else waiting.add(runOnce);
  return () => void waiting.delete(runOnce);
};

/** A remote value with a key of its own. Each call reads it again. */
export const getRemoteConfigByKey = <Value>(key: RemoteKey, type: RemoteType, byDefault: Value) =>
  readRemoteValue(key, type, byDefault);
