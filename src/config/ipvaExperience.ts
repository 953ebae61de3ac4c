import { reportError } from '@/platform/crashReporter';

import { remoteState } from './remoteState';
import { getRemoteConfigByKey } from './remoteValues';

type QuotaText = { title: string; text: string };

export type IpvaExperienceStateOptions = {
  paymentOptions: string[];
  closeDueDateDrawerEnabled: boolean;
  overdueDrawerEnabled: boolean;
  isPaidEnabled: boolean;
  uniqueQuotaOverdueDrawerEnabled: boolean;
  uniqueQuotaOverdueCreditDrawerEnabled: boolean;
  installmentsEnabled: boolean;
  /** Contains the placeholder "{{value}}". */
  installmentsLabel: string;
  discountCustomText: string;
  discountCustomExtraText: string;
  discountCustomTextEnabled: boolean;
  discountCustomExtraTextEnabled: boolean;
  alertEnabled: boolean;
  carouselEnabled: boolean;
  fullDialogEnabled: boolean;
  fullDialogDrawerEnabled: boolean;
  fullDialogDrawer: { uniqueQuota: QuotaText & { alternativeText?: string }; installmentQuota: QuotaText };
  carouselMoreInformationEnabled: boolean;
  carouselMoreInformationDrawer: { mainTitle?: string; uniqueQuota: QuotaText; installmentQuota: QuotaText };
};

/** How the app presents the IPVA in each state. */
export type IpvaExperienceConfig = {
  isDefault?: boolean;
  ipvaYear: number;
  statesEnabled: string[];
  forceEnableIpvaScreenFeature: boolean;
  valueWithoutDiscountEnabled: boolean;
  statesOptions: Record<string, Partial<IpvaExperienceStateOptions>>;
};

/** It is null until it has been loaded. A remote value may lack any field. */
export const getIPVAExperienceConfig = () => remoteState.ipvaExperience as Partial<IpvaExperienceConfig> | null;

/** The year that the built-in texts were written for. */
const BUILT_IN_YEAR = 2023;

/** Loads the remote value. Without one it loads the built-in value. */
export const getIPVAExperienceRemoteConfig = async () => {
  const read = () => getRemoteConfigByKey<IpvaExperienceConfig | null>('remote_config_ipva_experience', 'json', null);
  try {
    const builtIn = read() ? null : (await import('./ipvaExperienceDefault')).ipvaExperienceOf(BUILT_IN_YEAR);
    // The remote value may have come meanwhile.
    remoteState.ipvaExperience = read() ?? builtIn;
  } catch (error) {
    reportError('Erro ao carregar a experiência do IPVA', error);
  }
};
