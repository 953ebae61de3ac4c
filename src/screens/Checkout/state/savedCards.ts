import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect, useEffectEvent } from 'react';

import type { TokenizedCard } from '@/api/checkout/checkoutRecords';
import { lookAgain, queryClient } from '@/api/queryClient';
import type { IconName } from '@/design-system';
import { useIsPaying } from '@/hooks/checkout/runningPayment';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useAppDispatch } from '@/store/hooks';

import { creditCardTokenClient } from '../api/paymentApi';
import { usePaymentForm } from '../form/paymentForm';
import { useCheckoutFlow } from '../order/flows';
import { choosePaymentMethods, chooseSavedCard } from './choices';

/** The person's saved cards. They load again each time that a checkout needs them. */
export const useCreditcardTokens = (isNeeded = true) => {
  const query = useQuery({
    queryKey: ['payment-methods'],
    queryFn: creditCardTokenClient.fetchTokens,
    gcTime: 0,
    enabled: isNeeded,
  });
  return { ...query, data: query.data ?? NONE };
};

const NONE: TokenizedCard[] = [];

const CreditCardFlagsIcons: Partial<Record<string, IconName>> = { Visa: 'Visa', Mastercard: 'Mastercard' };

export const iconOfCard = ({ brand = '' }: TokenizedCard) => CreditCardFlagsIcons[brand] ?? 'Cartao';

/**
 * Selects the main saved card if the person pays with one card and hasn't chosen between a saved and a typed one yet. If
 * the chosen card was deleted meanwhile, it is removed from the selection.
 */
export const useKeepSavedCard = () => {
  const dispatch = useAppDispatch();
  const { isInSteps } = useCheckoutFlow();
  const { testABSaveCreditCard } = useTestABConfig();
  const { selectedPaymentMethods, tokenCardData } = useCheckout();
  const { setValue } = usePaymentForm();
  const isPaying = useIsPaying();
  const hasSavedCards = isInSteps && Boolean(testABSaveCreditCard);
  const { data: cards, isSuccess } = useCreditcardTokens(hasSavedCards);
  useFocusEffect(useCallback(() => void lookAgainForCards(), []));

  const { isUsingTokenizedCard, selectedTokenizedCard: chosen } = tokenCardData;
  const isGone = Boolean(isSuccess && isUsingTokenizedCard && chosen && !cards.some(isSameAs(chosen)));
  const isOpen = selectedPaymentMethods.join() === 'CREDIT_CARD' && (isUsingTokenizedCard === undefined || isGone);
  const card = cards.find(({ mainCard }) => mainCard) ?? cards[0];
  const isDue = hasSavedCards && isOpen && !isPaying && Boolean(card ?? isGone);

  const propose = useEffectEvent(() => {
    // The typed security code belongs to another card.
    setValue('savedCard.cvv', '');
    dispatch(card ? chooseSavedCard(card) : choosePaymentMethods([]));
  });
  useEffect(() => {
    if (isDue) propose();
  }, [isDue]);
};

const isSameAs = (card: TokenizedCard) => (other: TokenizedCard) =>
  card.cardLastDigits === other.cardLastDigits && card.userPhone === other.userPhone;

/** Cards may be saved and deleted elsewhere. If the query is already loading, there is no second request. */
export const lookAgainForCards = async () => {
  const key = ['payment-methods'] as const;
  if (queryClient.getQueryState(key)?.fetchStatus === 'idle') await lookAgain(key);
};
