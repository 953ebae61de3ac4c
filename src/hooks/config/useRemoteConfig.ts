import { useSyncExternalStore } from 'react';

import { getConditionalConfig } from '@/config/cnhHelp';
import { getIPVAExperienceConfig } from '@/config/ipvaExperience';
import { getConfig } from '@/config/remoteValues';
import { getTestABConfig } from '@/config/testAB';

/**
 * Remote values for what a component draws. They follow a fetch at the next render, not under the person's eyes. A plain
 * call while rendering would keep its first answer for as long as the component stands: the compiler takes it for
 * constant.
 */

export const useTestABConfig = () => useSyncExternalStore(atNextRender, getTestABConfig);

export const useConfig = <Name extends Parameters<typeof getConfig>[0]>(name: Name) =>
  useSyncExternalStore(atNextRender, () => getConfig(name));

export const useIPVAExperienceConfig = () => useSyncExternalStore(atNextRender, getIPVAExperienceConfig);

/** Whether the screens of the driver's licence offer help in a chat. */
export const useConditionalConfig = () => useSyncExternalStore(atNextRender, getConditionalConfig);

const atNextRender = () => () => undefined;
