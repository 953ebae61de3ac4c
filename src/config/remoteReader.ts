import { reportError } from '@/platform/crashReporter';
import { remoteConfig } from '@/platform/remoteConfig';
import { parseAnswer } from '@/utils/json';

export type RemoteType = 'boolean' | 'number' | 'string' | 'json';

/** One value as the service has it now. If the value is missing, empty or unreadable, this returns the default. */
export const readRemoteValue = <Value>(key: string, type: RemoteType, byDefault: Value): Value => {
  const text = remoteConfig.getValue(key);
  if (!text || text === 'null') return byDefault;
  try {
    return convert[type](text) as Value;
  } catch (error) {
    // Only the kind of error, because its message may quote the value.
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
  /** Always a record. Any other value would break the code that reads it. */
  json: (text) => {
    const value: unknown = parseAnswer(text);
    if (typeof value !== 'object' || value === null || Array.isArray(value)) throw new TypeError();
    return value;
  },
};
