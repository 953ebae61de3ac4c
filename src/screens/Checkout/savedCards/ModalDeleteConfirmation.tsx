import type { TokenizedCard } from '@/api/checkout/checkoutRecords';
import { Box, Button, colors, Drawer, Icons, Row, Typography } from '@/design-system';

import { iconOfCard } from '../state/savedCards';

type ModalDeleteConfirmationProps = {
  /** The dialog is open while this is set. */
  card?: TokenizedCard;
  handleClose: () => void;
  onConfirm: (card: TokenizedCard) => Promise<void>;
};

export const ModalDeleteConfirmation = ({ card, handleClose, onConfirm }: ModalDeleteConfirmationProps) =>
  card ? (
    <Drawer isVisible handleCloseDrawer={handleClose} aria-label="Excluir Cartão">
      <Box alignItems="center" mb="24px">
        <Icons icon="Lixo" fill={colors.status_error} width={40} height={40} />
        <Typography type="subtitle2" role="heading" mt="16px" mb="8px">
          Excluir Cartão
        </Typography>
        <Typography align="center">Tem certeza que deseja excluir o cartão selecionado?</Typography>
      </Box>
      <SavedCardBox card={card} />
      <Button text="Excluir" onPress={() => void onConfirm(card)} mt="24px" />
      <Button contained text="Cancelar" onPress={handleClose} mt="8px" mb="16px" />
    </Drawer>
  ) : null;

/** One saved card, with the data that may be shown. */
const SavedCardBox = ({ card }: { card: TokenizedCard }) => (
  <Row
    alignItems="center"
    p="16px"
    borderWidth={1}
    borderColor={colors.neutral_light}
    borderRadius="8px"
    style={{ gap: 16 }}
  >
    <Icons icon={iconOfCard(card)} />
    <Box flex={1}>
      <Typography type="caption">Cartão de crédito</Typography>
      <Typography>{card.brand || 'Cartão'}</Typography>
    </Box>
    <Typography>{`**** ${card.cardLastDigits}`}</Typography>
  </Row>
);
