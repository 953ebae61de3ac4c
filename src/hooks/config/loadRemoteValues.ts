import { updateEventsMapRemoteConfig } from '@/analytics/analytics';
import { getCnhConditionalRemoteConfig } from '@/config/cnhHelp';
import { getIPVAExperienceRemoteConfig } from '@/config/ipvaExperience';
import { getAllRemoteConfigs } from '@/config/remoteValues';
import { getAllTestABConfig, getTestABConfig } from '@/config/testAB';
import { reportError } from '@/platform/crashReporter';
import { withinTime } from '@/utils/withinTime';

const LONGEST_WAIT = 3000;

/**
 * Has the app read its remote values. Where they can't be had, those that it was built with serve. Nobody waits long for
 * them, but late ones count, too.
 */
export const loadRemoteValues = async () => {
  loading ??= getAllTestABConfig().finally(() => {
    loading = undefined;
  });
  const fetched = loading.then(readAll);
  await withinTime(fetched, LONGEST_WAIT).catch(readAll);
};

let loading: Promise<void> | undefined;

/** What hangs on them may still change. */
export const areRemoteValuesAwaited = () => getTestABConfig().isFromDefault && loading !== undefined;

const readAll = async () => {
  try {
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
  if (getTestABConfig().isFromDefault && !loading) void loadRemoteValues();
};
