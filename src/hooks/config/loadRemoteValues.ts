import { updateEventsMapRemoteConfig } from '@/analytics/analytics';
import { getCnhConditionalRemoteConfig } from '@/config/cnhHelp';
import { getIPVAExperienceRemoteConfig } from '@/config/ipvaExperience';
import { getAllRemoteConfigs } from '@/config/remoteValues';
import { getAllTestABConfig, getTestABConfig } from '@/config/testAB';
import { reportError } from '@/platform/crashReporter';
import { withinTime } from '@/utils/withinTime';

const LONGEST_WAIT = 3000;

/**
 * Loads the app's remote values. If that fails, the app uses the values from its build. The app waits only a short time,
 * but also uses values that arrive later.
 */
export const loadRemoteValues = async () => {
  loading ??= getAllTestABConfig().finally(() => {
    loading = undefined;
  });
  const fetched = loading.then(readAll);
  await withinTime(fetched, LONGEST_WAIT).catch(readAll);
};

let loading: Promise<void> | undefined;

/** True while the values may still change. */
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

/** Loads the values again if they couldn't be loaded before. */
export const loadMissingRemoteValues = () => {
  if (getTestABConfig().isFromDefault && !loading) void loadRemoteValues();
};
