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
  /** The strip over Home. */
  openAlertIpva: boolean;
  isDrawerOpen: boolean;
  drawerType: keyof typeof IpvaExperienceDrawerType;
  /** The screen that shows IPVA drawers now. */
  drawerScreen: keyof typeof IpvaExperienceDrawerScreen;
  /** Home has something more urgent to ask, or hasn't shown yet. */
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

/** What the screens share of the IPVA's pieces while the app runs. */
const ipvaState = personState(() => AT_START);

export const useIpvaState = () => usePersonState(ipvaState);
export const changeIpvaState = ipvaState.change;
