import type { ServicesPayload } from '@/api/checkout/checkoutRecords';
import { hasDebitsNotInProcess } from '@/api/debits/debits';
import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { Box, Button, Disclaimer } from '@/design-system';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';
import { useDebits } from '@/hooks/debits/useDebits';

import { DigitalDocumentCard, ServiceItem } from './BoughtItems';
import { DebitsGroups } from './DebitsGroups';
import type { OpenPayment } from './PaymentOptions';
import { TotalInfos } from './TotalInfos';
import { useIsInCheckout } from './useIsInCheckout';
import { useListTotal } from './useListTotal';

export type FullListProps = {
  openPayment: OpenPayment;
  /** The checkout has opened its payment. */
  isPaymentEnabled?: boolean;
  isPaymentBlocked?: boolean;
  /** A service, or the digital document, is being bought in place of debits. */
  servicesPayload?: ServicesPayload | null;
  digitalDocument?: boolean;
};

/** What there is to pay, what it costs and the way to the payment. */
export const FullList = (props: FullListProps) => {
  const { openPayment, isPaymentEnabled, isPaymentBlocked, servicesPayload, digitalDocument } = props;
  const { debits, debits_groups } = useDebits().data;
  const isInCheckout = useIsInCheckout();
  const total = useListTotal(props);
  const isOfDebits = !servicesPayload && !digitalDocument;
  const hasPurchaseDebits = hasDebitsNotInProcess(debits);
  // What isn't a debit can be bought for a vehicle that owes nothing.
  const canPay = (hasPurchaseDebits || !isOfDebits) && !(isInCheckout && isPaymentEnabled);

  return (
    <Box style={{ gap: 16 }}>
      <KnowledgePill screen="HOME" component="TOP_DEBITS_LIST" />
      {servicesPayload && <ServiceItem servicesPayload={servicesPayload} openPayment={openPayment} />}
      {digitalDocument && <DigitalDocumentCard {...props} />}
      {isOfDebits && <DebitsGroups />}
      {isOfDebits && <KnowledgePill screen="HOME" component="MIDDLE_DEBITS_LIST" />}
      {isOfDebits && debits_groups.length > 0 && (
        <TotalInfos {...props} total={total} isInCheckout={isInCheckout} hasPurchaseDebits={hasPurchaseDebits} />
      )}
      {isInCheckout && isOfDebits && !total && (
        <Disclaimer color="YELLOW" text="Selecione ao menos um débito para realizar o pagamento" />
      )}
      <KnowledgePill screen="HOME" component="BOTTOM_DEBITS_LIST" />
      {canPay && !isInCheckout && <Button contained text="Escolher débitos" onPress={() => openPayment()} />}
      {canPay && isInCheckout && (
        <PaymentButton
          text={digitalDocument ? 'Pagar' : 'Pagar débitos'}
          disabled={isPaymentBlocked || !total}
          onPress={() => openPayment()}
        />
      )}
    </Box>
  );
};

type PaymentButtonProps = { text: string; disabled: boolean; onPress: () => void };

const PaymentButton = ({ disabled, ...button }: PaymentButtonProps) => {
  const { data: methods } = useAvailablePaymentMethods();
  return <Button contained {...button} disabled={disabled || methods.length === 0} />;
};
