import { HttpError } from '@/platform/http';

import { services } from './serviceClient';

type Eligibility = { isCustomer?: boolean; partners?: object };

/** What a service says about its partners' offers for a vehicle. There may be none. */
export const fetchEligibility = async <Answer extends Eligibility>(address: string) => {
  const none = { partners: {} };
  const { data } = await services.get<Eligibility>(address, { needs: {}, none, notFound: none });
  if (data.partners || data.isCustomer !== undefined) return data as Answer;
  throw new HttpError('Answer that says nothing of offers', { method: 'GET', path: address });
};
