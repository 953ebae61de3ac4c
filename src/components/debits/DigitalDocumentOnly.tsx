import { Button, SpaceY } from '@/design-system';

import { DigitalDocumentCard } from './BoughtItems';
import type { FullListProps } from './FullList';
import { TotalPreviewInfos } from './TotalPreviewInfos';
import { useListTotal } from './useListTotal';

/** The purchase of the digital document for a vehicle whose debits aren't shown. */
export const DigitalDocumentOnly = (props: FullListProps) => {
  const { openPayment, isPaymentEnabled, isPaymentBlocked } = props;
  const total = useListTotal(props);

  return (
    <SpaceY y="16px">
      <DigitalDocumentCard {...props} />
      <TotalPreviewInfos total={total} isPaymentEnabled={isPaymentEnabled} />
      {!isPaymentEnabled && <Button contained text="Pagar" disabled={isPaymentBlocked} onPress={() => openPayment()} />}
    </SpaceY>
  );
};
