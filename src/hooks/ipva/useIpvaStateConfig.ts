import {
  getIPVAExperienceConfig,
  type IpvaExperienceConfig,
  type IpvaExperienceStateOptions,
} from '@/config/ipvaExperience';

import { useIPVAExperienceConfig } from '../config/useRemoteConfig';
import { useVehicle } from '../vehicle/useVehicle';

/** The IPVA settings for one state. Every field has a value. */
export type IpvaExperienceStateConfig = IpvaExperienceStateOptions &
  Pick<IpvaExperienceConfig, 'ipvaYear' | 'valueWithoutDiscountEnabled' | 'forceEnableIpvaScreenFeature'> & {
    isEnableForState: boolean;
  };

/** The IPVA settings for the current vehicle's state. */
export const useIpvaStateConfig = () => {
  const { uf } = useVehicle().data;
  return getRemoteConfigIpvaExperience(uf, useIPVAExperienceConfig());
};

/** Fields that the remote configuration doesn't set have a default. */
export const getRemoteConfigIpvaExperience = (
  uf = '',
  config = getIPVAExperienceConfig(),
): IpvaExperienceStateConfig => ({
  ...DEFAULTS,
  ...config?.statesOptions?.[uf],
  isEnableForState: config?.statesEnabled?.includes(uf) ?? false,
  ipvaYear: config?.ipvaYear ?? 2023,
  valueWithoutDiscountEnabled: config?.valueWithoutDiscountEnabled ?? false,
  forceEnableIpvaScreenFeature: config?.forceEnableIpvaScreenFeature ?? false,
});

const NO_TEXT = { title: '', text: '', alternativeText: '' };
const NO_TEXTS = { uniqueQuota: NO_TEXT, installmentQuota: NO_TEXT };

const DEFAULTS: IpvaExperienceStateOptions = {
  carouselEnabled: false,
  alertEnabled: false,
  fullDialogEnabled: false,
  closeDueDateDrawerEnabled: false,
  overdueDrawerEnabled: false,
  isPaidEnabled: false,
  uniqueQuotaOverdueDrawerEnabled: false,
  uniqueQuotaOverdueCreditDrawerEnabled: false,
  paymentOptions: [],
  installmentsEnabled: false,
  installmentsLabel: 'Parcela {{value}} de 5 do IPVA',
  discountCustomText: '',
  discountCustomTextEnabled: false,
  discountCustomExtraText: '',
  discountCustomExtraTextEnabled: false,
  fullDialogDrawerEnabled: false,
  fullDialogDrawer: NO_TEXTS,
  carouselMoreInformationEnabled: false,
  carouselMoreInformationDrawer: NO_TEXTS,
};
