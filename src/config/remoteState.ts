import type { IpvaExperienceConfig } from './ipvaExperience';
import type { RemoteRecord } from './remoteRecord';
import type { TestABConfig } from './testAB';

/** What was read of the remote configuration. It lasts as long as the process: signing out keeps it. */
export const remoteState = {
  record: null as RemoteRecord | null,
  testAB: null as TestABConfig | null,
  cnhHelp: null as boolean | null,
  ipvaExperience: null as IpvaExperienceConfig | null,
};
