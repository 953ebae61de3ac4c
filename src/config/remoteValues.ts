import { readRemoteValue, type RemoteType } from './remoteReader';
import type { RemoteKey, RemoteRecord } from './remoteRecord';
import { remoteState } from './remoteState';

/** A field of the remote record: null until the record has been loaded, nothing where it lacks the field. */
export const getConfig = <Name extends keyof RemoteRecord>(name: Name) =>
  remoteState.record && remoteState.record[name];

/** Loads the remote record, once: what it says holds until the app is started again. */
export const getAllRemoteConfigs = async () => {
  remoteState.record ??= getRemoteConfigByKey<RemoteRecord | null>('remote_config', 'json', null);
  if (remoteState.record) for (const run of waiting) run();
  return remoteState.record ?? {};
};

export const isConfigured = () => remoteState.record !== null;

const waiting = new Set<() => void>();

/** Runs once the remote record is there, at once where it is already; the answer takes that back. */
export const whenConfigured = (run: () => void) => {
  const runOnce = () => {
    waiting.delete(runOnce);
    run();
  };
  if (remoteState.record) run();
  else waiting.add(runOnce);
  return () => void waiting.delete(runOnce);
};

/** A remote value with a key of its own, read anew at each call. */
export const getRemoteConfigByKey = <Value>(key: RemoteKey, type: RemoteType, byDefault: Value) =>
  readRemoteValue(key, type, byDefault);
