import type { ComponentType } from 'react';
import { useWatch } from 'react-hook-form';

import type { LoanOffer } from '@/api/loans/simulation';
import { useLeadOn } from '@/hooks/navigation/useLeadOn';

import type { MultiRefiFormValues } from '../form';
import { useMultiRefiNavigation, useMultiRefiParams } from '../routes';

/**
 * A step that lives on the chosen offer and on the answers that it was made from. Where one of them is gone, as after a
 * change of vehicle, the offers show again.
 */
export const OfPickedOffer = ({ Content }: { Content: ComponentType<{ offer: LoanOffer }> }) => {
  const navigation = useMultiRefiNavigation();
  const { pickedSimulation: offer } = useMultiRefiParams<'CreditasLoanPickedSimulation'>();
  const brand = useWatch<MultiRefiFormValues, 'vehicle.brand'>({ name: 'vehicle.brand' });
  const isThere = Boolean(offer && brand);
  useLeadOn(!isThere, () => navigation.popTo('MultiRefiQuotations'));

  return isThere ? <Content offer={offer!} /> : null;
};
