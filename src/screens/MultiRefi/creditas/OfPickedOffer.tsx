import type { ComponentType } from 'react';
import { useWatch } from 'react-hook-form';

import type { LoanOffer } from '@/api/loans/simulation';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';

import type { MultiRefiFormValues } from '../form';
import { useMultiRefiNavigation, useMultiRefiParams } from '../routes';

/**
 * A step that needs the chosen offer and the answers for it. If one of them is missing, for example after a change of
 * vehicle, the offers open again.
 */
export const OfPickedOffer = ({ Content }: { Content: ComponentType<{ offer: LoanOffer }> }) => {
  const navigation = useMultiRefiNavigation();
  const { pickedSimulation: offer } = useMultiRefiParams<'CreditasLoanPickedSimulation'>();
  const brand = useWatch<MultiRefiFormValues, 'vehicle.brand'>({ name: 'vehicle.brand' });
  const isThere = Boolean(offer && brand);
  useLeadOn(!isThere, () => navigation.popTo('MultiRefiQuotations'));

  return isThere ? <Content offer={offer!} /> : null;
};
