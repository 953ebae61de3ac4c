import { getCnhConditionalRemoteConfig } from '@/config/cnhHelp';
import { getIPVAExperienceRemoteConfig } from '@/config/ipvaExperience';
import { remoteState } from '@/config/remoteState';
import { getAllRemoteConfigs } from '@/config/remoteValues';
import { getAllTestABConfig } from '@/config/testAB';
import { remoteConfig } from '@/platform/remoteConfig';

import { fetchFromBackend } from './backend';

/** Sets remote values by key, and has the app read them as it does when it starts. */
export const setRemoteValues = async (values: Record<string, unknown>) => {
  await fetchFromBackend('/_local/remote-config', { method: 'PATCH', body: JSON.stringify(values) });
  forgetRemoteValues();
  await getAllTestABConfig();
  await getAllRemoteConfigs();
  await getCnhConditionalRemoteConfig();
  await getIPVAExperienceRemoteConfig();
};

/** Back to an app that has fetched nothing yet. */
export const forgetRemoteValues = () => {
  Object.assign(remoteConfig, { values: {}, fetchedAt: -Infinity });
  Object.assign(remoteState, { record: null, testAB: null, cnhHelp: null, ipvaExperience: null });
};
