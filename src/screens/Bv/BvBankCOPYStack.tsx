import { useForm } from 'react-hook-form';

import { type BvFormValues, IsFromAllOffers } from './bvForm';
import { BvSteps, proposalSteps } from './BvSteps';

/** BV's offer among those of all lenders: the way on to its proposal. */
export const BvBankCOPYStack = () => (
  <IsFromAllOffers value>
    <BvSteps steps={proposalSteps} form={useForm<BvFormValues>()} />
  </IsFromAllOffers>
);
