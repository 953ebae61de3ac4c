import { reportError } from '@/platform/crashReporter';
import { remoteConfig } from '@/platform/remoteConfig';
import { parseAnswer } from '@/utils/json';

export type RemoteType = 'boolean' | 'number' | 'string' | 'json';

/** One value as the service holds it now. One that is missing, empty or can't be read is the default. */
export const readRemoteValue = <Value>(key: string, type: RemoteType, byDefault: Value): Value => {
  const text = remoteConfig.getValue(key);
  if (!text || text === 'null') return byDefault;
  try {
    return convert[type](text) as Value;
  } catch (error) {
    // The kind of error only: its message may quote the value.
    reportError(`Error getting config ${key} - ${error instanceof Error ? error.name : 'Error'}`);
    return byDefault;
  }
};

const convert: Record<RemoteType, (text: string) => unknown> = {
  string: (text) => text,
  boolean: (text) => {
    if (text !== 'true' && text !== 'false') throw new TypeError();
    return text === 'true';
  },
  number: (text) => {
    if (!text.trim() || Number.isNaN(Number(text))) throw new TypeError();
    return Number(text);
  },
  /** Always a record: one that parses to anything else would break its readers. */
  json: (text) => {
    const value: unknown = parseAnswer(text);
    if (typeof value !== 'object' || value === null || Array.isArray(value)) throw new TypeError();
    return value;
  },
};
