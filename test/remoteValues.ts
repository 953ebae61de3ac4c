import { getCnhConditionalRemoteConfig } from '@/config/cnhHelp';
import { getIPVAExperienceRemoteConfig } from '@/config/ipvaExperience';
import { remoteState } from '@/config/remoteState';
import { getAllRemoteConfigs } from '@/config/remoteValues';
import { getAllTestABConfig } from '@/config/testAB';
import { remoteConfig } from '@/platform/remoteConfig';

import { fetchFromBackend } from './backend';

/** Sets remote values by key. The app then reads them as at its start. */
export const setRemoteValues = async (values: Record<string, unknown>) => {
  await fetchFromBackend('/_local/remote-config', { method: 'PATCH', body: JSON.stringify(values) });
  forgetRemoteValues();
  await getAllTestABConfig();
  await getAllRemoteConfigs();
  await getCnhConditionalRemoteConfig();
  await getIPVAExperienceRemoteConfig();
};

/** Returns to the state in which the app hasn't fetched any value yet. */
export const forgetRemoteValues = () => {
  Object.assign(remoteConfig, { values: {}, fetchedAt: -Infinity });
  Object.assign(remoteState, { record: null, testAB: null, cnhHelp: null, ipvaExperience: null });
};
