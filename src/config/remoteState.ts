import type { IpvaExperienceConfig } from './ipvaExperience';
import type { RemoteRecord } from './remoteRecord';
import type { TestABConfig } from './testAB';

/** The values read from the remote configuration. They last as long as the process, also after signing out. */
export const remoteState = {
  record: null as RemoteRecord | null,
  testAB: null as TestABConfig | null,
  cnhHelp: null as boolean | null,
  ipvaExperience: null as IpvaExperienceConfig | null,
};
