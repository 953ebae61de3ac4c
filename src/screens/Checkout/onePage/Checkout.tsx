/*
 * Starts the checkout and picks what the person sees: an opening state, a notice that there are no
 * debits, or the page itself. The result of useStartCheckout is spread into WhatIsSold, which runs
 * inside CheckoutProvider and chooses among these states. Page then joins isBuilt with the state
 * of usePaymentChoice, which CheckoutDebts can change through its callbacks, to decide when the
 * payment options appear. Page owns the scroll view, so it hands the options a function that
 * scrolls to a measured piece.
 */
import { type ComponentRef, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SecurityBadges } from '@/components/bars/SecurityBadges';
import { CheckoutDebts } from '@/components/debits/CheckoutDebts';
import { Loading } from '@/components/feedback/Loading';
import { TarvioCnpj } from '@/components/forms/TarvioCnpj';
import { Layout } from '@/components/layout/Layout';
import { SocialSeal } from '@/components/trust/SocialSeal';
import { colors } from '@/design-system';
import { type Measured, measure } from '@/design-system/measure';
import { useIsPaying } from '@/hooks/checkout/runningPayment';
import { useDebits } from '@/hooks/debits/useDebits';
import { useUser } from '@/hooks/user/useUser';

import { CheckoutOpening } from '../order/CheckoutOpening';
import { CheckoutProvider } from '../order/CheckoutProvider';
import { ONE_PAGE } from '../order/flows';
import { useStartCheckout } from '../state/useStartCheckout';
import { CheckoutDetailCard } from './CheckoutDetailCard';
import { CheckoutPaymentOptions } from './CheckoutPaymentOptions';
import { EmptyDebits } from './EmptyDebits';
import { HeaderStatus } from './HeaderStatus';
import { usePaymentChoice } from './usePaymentChoice';

/** The checkout on a single page. */
export const Checkout = () => {
  const opening = useStartCheckout();
  return (
    <CheckoutProvider flow={ONE_PAGE}>
      <WhatIsSold {...opening} />
    </CheckoutProvider>
  );
};

const WhatIsSold = ({ type, isBuilt, isError, refetch }: ReturnType<typeof useStartCheckout>) => {
  const debits = useDebits();
  const { hasVehicle } = useUser();
  const isPaying = useIsPaying();

  // Tested before isError: without a vehicle the opening is shown as not failed, even when the
  // start reports an error.
  if (!hasVehicle) return <CheckoutOpening isError={false} refetch={refetch} />;
  if (isError) {
    // If the debits failed as well, their own error view offers the retry; for other errors the
    // opening does. Both retry with the same refetch.
    return debits.isError ? (
      <EmptyDebits type="error" retry={refetch} />
    ) : (
      <CheckoutOpening isError refetch={refetch} />
    );
  }
  // An order of another type never counts as empty, and a list that is still loading doesn't
  // either. The groups are read last, after both tests have passed.
  const isEmpty = type === 'DEBITS' && !debits.isLoading && debits.data.debits_groups.length === 0;
  // While a payment runs, an empty list must not replace Page, because that would unmount the form
  // in the middle of the payment.
  return isEmpty && !isPaying ? <EmptyDebits type="length" /> : <Page isBuilt={isBuilt} />;
};

const Page = ({ isBuilt }: { isBuilt: boolean }) => {
  const { bottom } = useSafeAreaInsets();
  const { isPaymentEnabled, openPayment, preferMethod } = usePaymentChoice();
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // The wrapper has collapsable={false} because Android may otherwise flatten the view away, and
  // then there is nothing native to measure.
  const content = useRef<ComponentRef<typeof View>>(null);
  // CheckoutDebts gets the plain isPaymentEnabled, but the header and the payment options also
  // wait for isBuilt, so the options can't show beside the loading indicator.
  const isOpen = isBuilt && isPaymentEnabled;

  const scrollTo = async (piece: Measured) => {
    // Both positions move together when the page scrolls, so their difference is the piece's
    // offset within the content. With the piece at 300 and the content at -200, the target is 500.
    const [target, start] = await Promise.all([measure(piece), measure(content)]);
    // The page may have been unmounted during the measuring, and then the ref is null.
    scroller.current?.scrollTo({ y: target.y - start.y, animated: true });
  };

  return (
    <Layout noPadding disableTouchableFeedback neutral_lightest>
      <HeaderStatus isPaymentEnabled={isOpen} />
      <ScrollView ref={scroller} style={styles.scroller} keyboardShouldPersistTaps="handled">
        <View ref={content} collapsable={false} style={[styles.content, { paddingBottom: bottom + 24 }]}>
          <CheckoutDetailCard />
          {isBuilt ? (
            <CheckoutDebts
              isPaymentEnabled={isPaymentEnabled}
              setIsPaymentEnabled={openPayment}
              setSelectedPaymentMethod={preferMethod}
            />
          ) : (
            <Loading />
          )}
          {isOpen && <CheckoutPaymentOptions scrollTo={scrollTo} />}
          <SocialSeal />
          <SecurityBadges />
          <TarvioCnpj />
        </View>
      </ScrollView>
    </Layout>
  );
};

const styles = StyleSheet.create({
  scroller: { flex: 1, backgroundColor: colors.neutral_lightest },
  content: { padding: 16 },
});
