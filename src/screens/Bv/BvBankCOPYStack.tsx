import { useForm } from 'react-hook-form';

import { type BvFormValues, IsFromAllOffers } from './bvForm';
import { BvSteps, proposalSteps } from './BvSteps';

/** The steps from BV's offer to its proposal. The person found the offer among those of all lenders. */
export const BvBankCOPYStack = () => (
  <IsFromAllOffers value>
    <BvSteps steps={proposalSteps} form={useForm<BvFormValues>({ defaultValues: { isEligible: true } })} />
  </IsFromAllOffers>
);
