import { createContext, startTransition, use, useEffect, useState, useSyncExternalStore } from 'react';

import { getConditionalConfig } from '@/config/cnhHelp';
import { getIPVAExperienceConfig } from '@/config/ipvaExperience';
import { getConfig, isConfigured, whenConfigured } from '@/config/remoteValues';
import { getTestABConfig } from '@/config/testAB';

import { areRemoteValuesAwaited } from './loadRemoteValues';

/**
 * Remote values for what a component draws. They follow a fetch at the next render, not under the person's eyes. A plain
 * call while rendering would keep its first answer for as long as the component stands: the compiler takes it for
 * constant.
 */

const useRemote = <Value>(read: () => Value) => {
  use(LateValues);
  return useSyncExternalStore(atNextRender, read);
};

const atNextRender = () => () => undefined;

export const useTestABConfig = () => useRemote(getTestABConfig);

export const useConfig = <Name extends Parameters<typeof getConfig>[0]>(name: Name) => useRemote(() => getConfig(name));

export const useIPVAExperienceConfig = () => useRemote(getIPVAExperienceConfig);

export const useAreRemoteValuesAwaited = () => useRemote(areRemoteValuesAwaited);

/** Whether the screens of the driver's licence offer help in a chat. */
export const useConditionalConfig = () => useRemote(getConditionalConfig);

/** What stands below it is drawn anew when this changes. */
export const LateValues = createContext(true);

/** Whether the remote values are there: the tabs stay for a whole visit, and don't do without those that come late. */
export const useLateValues = () => {
  const [areThere, setThere] = useState(isConfigured);
  useEffect(() => whenConfigured(() => startTransition(() => setThere(true))), []);
  return areThere;
};
