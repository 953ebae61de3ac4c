import { type ComponentType, lazy } from 'react';

import type { SourceScreen } from '../orders/openUnifiedOrder';

type PartnerCards = {
  LoanOffer: ComponentType<{ partner: string; screen: string; isCarrouselMode?: boolean }>;
  InsuranceOffer: ComponentType<{ origin: string }>;
  /** The insurance that the person has ordered. */
  InsuranceOrder: ComponentType<{ sourceScreen: SourceScreen }>;
};

/** The cards of partners, wherever services are shown. Each is `lazy`, as Home's first sight needs none of them. */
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
