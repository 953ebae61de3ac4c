import { hasDebitsNotInProcess } from '@/api/debits/debits';
import { Button, SpaceY } from '@/design-system';
import { useDebits } from '@/hooks/debits/useDebits';

import { DigitalDocumentCard } from './BoughtItems';
import type { FullListProps } from './FullList';
import { TotalInfos } from './TotalInfos';
import { useIsInCheckout } from './useIsInCheckout';
import { useListTotal } from './useListTotal';

/** The purchase of the digital document for a vehicle whose debits aren't shown. */
export const DigitalDocumentOnly = (props: FullListProps) => {
  const isInCheckout = useIsInCheckout();
  const hasPurchaseDebits = hasDebitsNotInProcess(useDebits().data.debits);
  const total = useListTotal(props);

  return (
    <SpaceY y="16px">
      <DigitalDocumentCard {...props} />
      <TotalInfos {...props} total={total} hasPurchaseDebits={hasPurchaseDebits} />
      {hasPurchaseDebits && (
        <Button
          contained
          text={isInCheckout ? 'Pagar' : 'Escolher débitos'}
          disabled={props.isPaymentBlocked}
          onPress={() => props.openPayment()}
        />
      )}
    </SpaceY>
  );
};
