import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import type { TokenizedCard } from '@/api/checkout/checkoutRecords';
import type { IconName } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { useTestABConfig } from '@/hooks/config/useRemoteConfig';
import { useAppDispatch } from '@/store/hooks';

import { creditCardTokenClient } from '../api/paymentApi';
import { useCheckoutFlow } from '../order/flows';
import { chooseSavedCard } from './choices';

/** The person's saved cards, asked for anew wherever they are first needed. */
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

/** Proposes the main saved card to who pays with one card and hasn't decided between a saved and a typed one yet. */
export const useKeepSavedCard = () => {
  const dispatch = useAppDispatch();
  const { isInSteps } = useCheckoutFlow();
  const { testABSaveCreditCard } = useTestABConfig();
  const { selectedPaymentMethods, tokenCardData } = useCheckout();
  const hasSavedCards = isInSteps && Boolean(testABSaveCreditCard);
  const { data: cards } = useCreditcardTokens(hasSavedCards);

  const isOpen = selectedPaymentMethods.join() === 'CREDIT_CARD' && tokenCardData.isUsingTokenizedCard === undefined;
  const card = hasSavedCards && isOpen ? (cards.find(({ mainCard }) => mainCard) ?? cards[0]) : undefined;
  useEffect(() => {
    if (card) dispatch(chooseSavedCard(card));
  }, [card, dispatch]);
};
