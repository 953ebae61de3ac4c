import type { ServicesPayload } from '@/api/checkout/checkoutRecords';
import { hasDebitPayable, hasDebitsNotInProcess } from '@/api/debits/debits';
import { KnowledgePill } from '@/components/knowledge/KnowledgePill';
import { AttachStep } from '@/components/tour/AttachStep';
import { Box, Button, Disclaimer, ShortStatus, SpaceY } from '@/design-system';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';
import { useDebits } from '@/hooks/debits/useDebits';
import { useTarvioServices } from '@/hooks/services/useTarvioServices';
import { calculateTotals } from '@/store/checkout/totals';
import { useAppSelector } from '@/store/hooks';

import { DigitalDocumentCard, ServiceItem } from './BoughtItems';
import { DebitGroupComponent } from './DebitGroupComponent';
import { emptySelectionText } from './emptySelection';
import type { OpenPayment } from './PaymentOptions';
import { TotalInfos } from './TotalInfos';
import { useHidesUnpayable } from './useHidesUnpayable';
import { useIsInCheckout } from './useIsInCheckout';

export type FullListProps = {
  openPayment: OpenPayment;
  /** True once the checkout has opened its payment. */
  isPaymentEnabled?: boolean;
  isPaymentBlocked?: boolean;
  /** Set while the person buys a service, or the digital document, instead of debits. */
  servicesPayload?: ServicesPayload | null;
  digitalDocument?: boolean;
};

/** All that can be paid, its price, and the button to the payment. */
export const FullList = (props: FullListProps) => {
  const { openPayment, isPaymentEnabled, isPaymentBlocked, servicesPayload, digitalDocument } = props;
  const { debits, debits_groups } = useDebits().data;
  const isInCheckout = useIsInCheckout();
  const total = useListTotal(props);
  const isOfDebits = !servicesPayload && !digitalDocument;
  const hasPurchaseDebits = hasDebitsNotInProcess(debits);
  // Items that aren't debits can be bought even if the vehicle owes nothing.
  const canPay = (hasPurchaseDebits || !isOfDebits) && !(isInCheckout && isPaymentEnabled);

  return (
    <Box style={{ gap: 16 }}>
      <KnowledgePill screen="HOME" component="TOP_DEBITS_LIST" />
      {servicesPayload && <ServiceItem {...props} servicesPayload={servicesPayload} />}
      {digitalDocument && <DigitalDocumentCard {...props} />}
      {isOfDebits && <DebitsGroups />}
      {isOfDebits && <KnowledgePill screen="HOME" component="MIDDLE_DEBITS_LIST" />}
      {isOfDebits && debits_groups.length > 0 && (
        <TotalInfos {...props} total={total} isInCheckout={isInCheckout} hasPurchaseDebits={hasPurchaseDebits} />
      )}
      {isInCheckout && isOfDebits && !total && <Disclaimer color="YELLOW" text={emptySelectionText(debits)} />}
      <KnowledgePill screen="HOME" component="BOTTOM_DEBITS_LIST" />
      {canPay && !isInCheckout && <Button contained text="Escolher débitos" onPress={() => openPayment()} />}
      {canPay && isInCheckout && (
        <PaymentButton
          text={isOfDebits ? 'Pagar débitos' : 'Pagar'}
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

/** The vehicle's debits by group, in the service's order. */
const DebitsGroups = () => {
  const { debits_groups, debits_in_process } = useDebits().data;
  const hidesUnpayable = useHidesUnpayable();
  const shown = hidesUnpayable ? debits_groups.filter(({ debits }) => hasDebitPayable(debits)) : debits_groups;

  return (
    <SpaceY y="16px">
      {shown.map((group) =>
        group.type === 'CURRENT_IPVA' ? (
          <AttachStep key={group.type} groups={[{ id: 'ipva', index: 1 }]}>
            <DebitGroupComponent debitGroup={group} />
          </AttachStep>
        ) : (
          <DebitGroupComponent key={group.type} debitGroup={group} />
        ),
      )}
      {debits_groups.length === 0 && !debits_in_process && (
        <ShortStatus type="SUCCESS" text="Nenhuma multa nem imposto pra pagar!" />
      )}
    </SpaceY>
  );
};

/** The list's total in centavos. In the checkout, only the selected debits count. */
export const useListTotal = ({ digitalDocument, servicesPayload }: FullListProps) => {
  const isInCheckout = useIsInCheckout();
  const { debits } = useDebits().data;
  const items = useAppSelector(({ checkout }) => (isInCheckout ? checkout.debits : debits));
  const services = useTarvioServices().data;
  const documentService = services.services.find(({ type }) => type === 'ECRLV');

  return calculateTotals(items, {
    isDigitalDocument: digitalDocument,
    fee: (digitalDocument ? documentService : services.licenseService)?.fee.value,
    servicesPayload,
    services,
  }).total;
};
