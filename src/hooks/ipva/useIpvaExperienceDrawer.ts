import { changeIpvaState, type IpvaState, useIpvaState } from './ipvaState';

type OpenDrawer = Pick<IpvaState, 'isDrawerOpen' | 'drawerType'> &
  Partial<Pick<IpvaState, 'isDrawerBlocked' | 'source'>>;

/** The open IPVA drawer, its screen, and what opened it. */
export const useIpvaExperienceDrawer = () => ({ ...useIpvaState(), ...operations });

const operations = {
  setIsDrawerOpen: (isDrawerOpen: boolean) => changeIpvaState({ isDrawerOpen }),
  setDrawerType: (drawerType: IpvaState['drawerType']) => changeIpvaState({ drawerType }),
  setDrawerScreen: (drawerScreen: IpvaState['drawerScreen']) => changeIpvaState({ drawerScreen }),
  setIsDrawerBlocked: (isDrawerBlocked: boolean) => changeIpvaState({ isDrawerBlocked }),
  setSource: (source: IpvaState['source']) => changeIpvaState({ source }),

  /** This can block the drawers, but not unblock them. */
  setOpenDrawer: ({ isDrawerBlocked, source = 'OTHER', ...drawer }: OpenDrawer) =>
    changeIpvaState({ ...drawer, source, ...(isDrawerBlocked && { isDrawerBlocked }) }),
};
