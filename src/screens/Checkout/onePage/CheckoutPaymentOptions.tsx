/*
 * Lets the person switch between payment methods and renders the form of the current one. The
 * chosen method lives in the checkout state: a tab calls choose, which dispatches, and the new
 * state decides which tab is active and which form is mounted. The number of instalments for the
 * card is kept locally while another method is selected. The first layout reports the view to
 * analytics and scrolls to it.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { View } from 'react-native';

import { sendEventBraze, sendEventFirebase } from '@/analytics/analytics';
import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { TabItem, TabList } from '@/components/bars/TabItem';
import { Box, colors } from '@/design-system';
import type { Measured } from '@/design-system/measure';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useAppDispatch } from '@/store/hooks';

import { chooseInstallments, choosePaymentMethods } from '../state/choices';
import { useCybersourceProfile } from '../state/useCybersourceProfile';
import { Boleto } from './Boleto';
import { CreditCard } from './CreditCard';
import { Pix } from './Pix';

type CheckoutPaymentOptionsProps = { scrollTo: (piece: Measured) => Promise<void> };

/** The payment methods as tabs, with the form of the chosen one. */
export const CheckoutPaymentOptions = ({ scrollTo }: CheckoutPaymentOptionsProps) => {
  const dispatch = useAppDispatch();
  const { data: available } = useAvailablePaymentMethods();
  const { selectedPaymentMethods, installments } = useCheckout();
  const [method] = selectedPaymentMethods;
  // Holds the card's count while another method is chosen. It starts at 0, which is what gets
  // dispatched if the card is picked before any count was saved.
  const [ofCard, setOfCard] = useState(0);
  const area = useRef<ComponentRef<typeof View>>(null);
  const wasSeen = useRef(false);
  // Hooks can't be called conditionally, so the condition goes in as an argument.
  useCybersourceProfile(method === 'CREDIT_CARD');

  const choose = (wished: CheckoutPaymentMethod) => {
    // The tab for both kinds of boleto asks for 'BOLETO'. If available is ['PIX',
    // 'INSTALLMENT_BILLET'], the choice becomes 'INSTALLMENT_BILLET'.
    const chosen = wished === 'BOLETO' && !available.includes('BOLETO') ? 'INSTALLMENT_BILLET' : wished;
    // Without this return, pressing the card's tab again would overwrite a current count of 3 with
    // the older ofCard.
    if (chosen === method) return;
    dispatch(choosePaymentMethods([chosen]));
    // If the person only looks at other payment methods, the card's instalments must stay as they were.
    if (method === 'CREDIT_CARD') setOfCard(installments[0]!);
    // Can't run in the same call as the save above, since chosen differs from method here. So
    // ofCard already holds the value saved by an earlier call.
    if (chosen === 'CREDIT_CARD') dispatch(chooseInstallments(ofCard));
  };

  // onLayout fires again when the size changes, for example when another form is mounted. The ref
  // limits the events and the first scroll to one time per mount.
  const show = () => {
    if (wasSeen.current) return;
    wasSeen.current = true;
    sendEventBraze('VISUALIZOU_A_TELA_DE_PAGAMENTO');
    sendEventFirebase('app_payment_screenView', { screen: 'payment' });
    void scrollTo(area);
  };

  return (
    <View ref={area} collapsable={false} onLayout={show}>
      <Box p="16px" mb="24px" borderRadius="8px" bg={colors.neutral_white}>
        <TabList mb="24px">
          {TABS.filter(({ covers }) => covers.some((one) => available.includes(one))).map(({ label, covers }) => (
            <TabItem
              key={label}
              label={label}
              active={method !== undefined && covers.includes(method)}
              setActive={() => choose(covers[0]!)}
            />
          ))}
        </TabList>
        {method === 'CREDIT_CARD' && <CreditCard showInstallments={() => void scrollTo(area)} />}
        {method === 'PIX' && <Pix />}
        {(method === 'BOLETO' || method === 'INSTALLMENT_BILLET') && <Boleto method={method} choose={choose} />}
      </Box>
    </View>
  );
};

/**
 * A tab is shown if at least one method it covers is available, and pressing it asks for the first
 * one. So covers must not be empty, and its order matters.
 */
const TABS: { label: string; covers: CheckoutPaymentMethod[] }[] = [
  { label: 'Cartão de crédito', covers: ['CREDIT_CARD'] },
  { label: 'Pix', covers: ['PIX'] },
  { label: 'Boleto', covers: ['BOLETO', 'INSTALLMENT_BILLET'] },
];
