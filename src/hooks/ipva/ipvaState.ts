import { personState, usePersonState } from '@/platform/personState';
import { members } from '@/utils/members';

export const IpvaExperienceDrawerType = members(
  'IPVA_INSTALLMENT_CLOSE_DUE_DATE',
  'IPVA_INSTALLMENT_OVERDUE',
  'IPVA_PAID',
  'IPVA_UNIQUE_QUOTA_OVERDUE_WITHOUT_CREDIT',
  'IPVA_UNIQUE_QUOTA_OVERDUE_WITH_CREDIT',
  'OTHER',
);
export const IpvaExperienceDrawerScreen = members('HOME', 'OTHER');
export const IpvaExperienceDrawerOpenSource = members('USER_ACTION', 'OTHER');

export type IpvaState = {
  /** The notice at the top of Home. */
  openAlertIpva: boolean;
  isDrawerOpen: boolean;
  drawerType: keyof typeof IpvaExperienceDrawerType;
  /** The screen that can show IPVA drawers now. */
  drawerScreen: keyof typeof IpvaExperienceDrawerScreen;
  /** True if Home has a more urgent question, or hasn't appeared yet. */
  isDrawerBlocked: boolean;
  source: keyof typeof IpvaExperienceDrawerOpenSource;
};

const AT_START: IpvaState = {
  openAlertIpva: false,
  isDrawerOpen: false,
  drawerType: 'OTHER',
  drawerScreen: 'OTHER',
  isDrawerBlocked: true,
  source: 'OTHER',
};

/** The state that the IPVA's components share while the app is running. */
const ipvaState = personState(() => AT_START);

export const useIpvaState = () => usePersonState(ipvaState);
export const changeIpvaState = ipvaState.change;
