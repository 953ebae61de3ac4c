import { Suspense } from 'react';

import { usePartnerOffers } from '@/hooks/services/usePartnerOffers';

import { partnerCards } from './partnerCards';

/** The insurance that the vehicle is offered. `origin` is for the analytics. */
export const InsuranceOffer = ({ origin }: { origin: string }) =>
  usePartnerOffers().hasInsuranceOffer && partnerCards.InsuranceOffer ? (
    <Suspense>
      <partnerCards.InsuranceOffer origin={origin} />
    </Suspense>
  ) : null;
