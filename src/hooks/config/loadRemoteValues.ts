import { updateEventsMapRemoteConfig } from '@/analytics/analytics';
import { getCnhConditionalRemoteConfig } from '@/config/cnhHelp';
import { getIPVAExperienceRemoteConfig } from '@/config/ipvaExperience';
import { getAllRemoteConfigs } from '@/config/remoteValues';
import { getAllTestABConfig, getTestABConfig } from '@/config/testAB';
import { reportError } from '@/platform/crashReporter';

/** Has the app read its remote values. Where they can't be had, those that it was built with serve. */
export const loadRemoteValues = async () => {
  try {
    await getAllTestABConfig();
    await getAllRemoteConfigs();
    await getCnhConditionalRemoteConfig();
    updateEventsMapRemoteConfig();
    void getIPVAExperienceRemoteConfig();
  } catch (error) {
    reportError('Erro capturado no remoteConfigInitialize da InitialScreen', error);
  }
};

/** Asks again where they couldn't be had so far. */
export const loadMissingRemoteValues = () => {
  if (!getTestABConfig().isFromDefault) return;
  loading ??= loadRemoteValues().finally(() => {
    loading = undefined;
  });
};

let loading: Promise<void> | undefined;
