import { createContext, startTransition, use, useEffect, useState, useSyncExternalStore } from 'react';

import { getConditionalConfig } from '@/config/cnhHelp';
import { getIPVAExperienceConfig } from '@/config/ipvaExperience';
import { getConfig, isConfigured, whenConfigured } from '@/config/remoteValues';
import { getTestABConfig } from '@/config/testAB';

import { areRemoteValuesAwaited } from './loadRemoteValues';

/**
 * Remote values for drawing a component. New values show at the next render, not while the person is looking. Components
 * must use these hooks: the compiler treats a plain call as constant and would keep its first answer.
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

/** Whether the screens of the driver's licence offer a help chat. */
export const useConditionalConfig = () => useRemote(getConditionalConfig);

/** When this changes, everything inside it is drawn again. */
export const LateValues = createContext(true);

/**
 * True once the remote values have loaded. The tabs stay the same during a whole visit, so they also need values that load
 * late.
 */
export const useLateValues = () => {
  const [areThere, setThere] = useState(isConfigured);
  useEffect(() => whenConfigured(() => startTransition(() => setThere(true))), []);
  return areThere;
};
