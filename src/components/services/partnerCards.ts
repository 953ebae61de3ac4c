import { type ComponentType, lazy } from 'react';

import type { SourceScreen } from '../orders/openUnifiedOrder';

type PartnerCards = {
  LoanOffer: ComponentType<{ partner: string; screen: string; isCarrouselMode?: boolean }>;
  InsuranceOffer: ComponentType<{ origin: string }>;
  /** The insurance that the person has ordered. */
  InsuranceOrder: ComponentType<{ sourceScreen: SourceScreen }>;
};

/**
 * The partners' cards, for every screen that shows services. Each one is `lazy`, because Home doesn't need them at first.
 */
export const partnerCards: PartnerCards = {
  LoanOffer: lazy(async () => ({ default: (await import('../loans/MaybeRefiCardOffer')).MaybeRefiCardOffer })),
  InsuranceOffer: lazy(async () => ({
    default: (await import('../insurance/InsuranceServiceCardInfo')).InsuranceServiceCardInfo,
  })),
  InsuranceOrder: lazy(async () => ({
    default: (await import('../insurance/MaybeInsurancePostOrderCardServiceScreen'))
      .MaybeInsurancePostOrderCardServiceScreen,
  })),
};
