import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TokenizedCard } from '@/api/checkout/checkoutRecords';
import { lookAgain, queryClient } from '@/api/queryClient';
import { removeOrLook } from '@/api/removeOrLook';
import { NotKnownYet } from '@/api/sendOrFind';
import { ScreenMessage } from '@/components/feedback/ScreenMessage';
import { Loader } from '@/components/loaders/Loader';
import { LoadingShimmer } from '@/components/loaders/LoadingShimmer';
import { showToast } from '@/components/toast/showToast';
import { Box, colors, Icons, Row, Separator, SubpageHeader, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';

import { creditCardTokenClient } from '../api/paymentApi';
import { iconOfCard, useCreditcardTokens } from '../state/savedCards';
import { ModalDeleteConfirmation } from './ModalDeleteConfirmation';

/** The person's saved cards. A card is saved during a payment, and can be deleted here. */
export const PaymentMethods = () => {
  const { top, bottom } = useSafeAreaInsets();
  const { data: cards, isLoading, isLoadingError, refetch } = useCreditcardTokens();
  const [card, setCard] = useState<TokenizedCard>();
  const [isDeleting, setDeleting] = useState(false);

  const remove = async (removed: TokenizedCard) => {
    setDeleting(true);
    try {
      await removeOrLook(
        () => creditCardTokenClient.deleteToken(removed),
        async () => (await creditCardTokenClient.fetchTokens()).every((one) => !isSame(one, removed)),
      );
      queryClient.setQueryData<TokenizedCard[]>(['payment-methods'], (all) =>
        all?.filter((one) => !isSame(one, removed)),
      );
      setCard(undefined);
    } catch (error) {
      const isUnknown = error instanceof NotKnownYet;
      if (isUnknown) setCard(undefined);
      showToast(
        'error',
        isUnknown
          ? 'Ainda não sabemos se o cartão foi excluído. Confira em alguns instantes.'
          : 'Falha ao tentar excluir o cartão. Tente novamente.',
      );
      void lookAgain(['payment-methods']);
    }
    setDeleting(false);
  };

  return (
    <Box flex={1} bg={colors.neutral_white} style={{ paddingTop: top }}>
      <SubpageHeader title="Formas de pagamento" hasLargeTitle ml={0} />
      {isLoadingError ? (
        <ScreenMessage
          title="Não conseguimos buscar seus cartões"
          text="Confira sua conexão e tente de novo."
          action="Tentar de novo"
          onPress={() => void refetch()}
        />
      ) : (
        <ScrollView contentContainerStyle={{ paddingHorizontal: 24, paddingBottom: bottom + 24 }}>
          {isLoading && <LoadingShimmer label="Carregando seus cartões" />}
          {!isLoading && cards.length === 0 && <Typography>Não há cartões para exibir</Typography>}
          {cards.length > 0 && <Typography type="caption">Cartões cadastrados</Typography>}
          {cards.map((one) => (
            <CardRow key={`${one.userPhone} ${one.cardLastDigits}`} card={one} onPress={() => setCard(one)} />
          ))}
          <Separator />
        </ScrollView>
      )}
      <ModalDeleteConfirmation card={card} handleClose={() => setCard(undefined)} onConfirm={remove} />
      <Loader visible={isDeleting} />
    </Box>
  );
};

/** The back end deletes by phone number and last digits. So two cards with the same ones are deleted together. */
const isSame = (one: TokenizedCard, other: TokenizedCard) =>
  one.userPhone === other.userPhone && one.cardLastDigits === other.cardLastDigits;

const CardRow = ({ card, onPress }: { card: TokenizedCard; onPress: () => void }) => (
  <Row alignItems="center" py="16px" style={{ gap: 16 }}>
    <Icons icon={iconOfCard(card)} />
    <Box flex={1}>
      <Typography>{`${card.brand || 'Cartão'} - Crédito`}</Typography>
      <Typography type="body2">{`**** ${card.cardLastDigits}`}</Typography>
    </Box>
    <TouchArea reach={10} aria-label={`Excluir o cartão com final ${card.cardLastDigits}`} onPress={onPress}>
      <Icons icon="Lixo" width={24} height={24} />
    </TouchArea>
  </Row>
);
