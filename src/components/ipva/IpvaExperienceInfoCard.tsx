import { StyleSheet } from 'react-native';

import type { Debit } from '@/api/debits/debits';
import { ArrowBadge } from '@/components/cards/ArrowBadge';
import { Box, colors, Row, Typography } from '@/design-system';
import { TouchArea } from '@/design-system/TouchArea';
import { useHasLittleRoom } from '@/design-system/useAppWidth';
import { useDebits } from '@/hooks/debits/useDebits';

import { DueDate, Price } from './IpvaCardPieces';

type Layout = {
  /** Decides how the due date is written. */
  kind: 'CARROUSEL' | 'DRAWER' | 'FULL_DIALOG';
  /** The card is in a row with others, and has a fixed width. */
  isInRow?: boolean;
  /** In Minas Gerais, the IPVA and the licensing are paid together. */
  hasLicensing?: boolean;
};

const layouts = {
  CARROUSEL_EXPANDED: { kind: 'CARROUSEL' },
  CARROUSEL: { kind: 'CARROUSEL', isInRow: true },
  DRAWER: { kind: 'DRAWER' },
  FULL_DIALOG: { kind: 'FULL_DIALOG' },
  FULL_DIALOG_CUSTOM_MG: { kind: 'FULL_DIALOG', hasLicensing: true },
  CARROUSEL_CUSTOM_MG: { kind: 'CARROUSEL', isInRow: true, hasLicensing: true },
} satisfies Record<string, Layout>;

type IpvaExperienceInfoCardProps = { type?: keyof typeof layouts; debit: Debit; onPress: () => void };

/** One way to pay the IPVA: all at once, or an instalment. */
export const IpvaExperienceInfoCard = ({ type = 'FULL_DIALOG', debit, onPress }: IpvaExperienceInfoCardProps) => {
  const { kind, isInRow, hasLicensing }: Layout = layouts[type];
  // With large texts, the amount needs all the room.
  const hasRoom = !useHasLittleRoom();
  const width = isInRow ? (hasRoom ? 218 : 264) : '100%';
  return (
    <TouchArea onPress={onPress} style={[{ width }, kind !== 'DRAWER' && styles.frame]}>
      {type !== 'FULL_DIALOG' && (
        <Typography type="body2" weight={700} numberOfLines={1} mb="8px">
          {hasLicensing ? 'IPVA e Licenciamento' : debit.description}
        </Typography>
      )}
      <Row alignItems="center" justifyContent="space-between" mb="16px">
        <Amount debit={debit} hasLicensing={hasLicensing} />
        {hasRoom && <ArrowBadge />}
      </Row>
      {type === 'FULL_DIALOG_CUSTOM_MG' ? <DocumentNote /> : <DueDate debit={debit} kind={kind} />}
    </TouchArea>
  );
};

const Amount = ({ debit, hasLicensing }: { debit: Debit } & Pick<Layout, 'hasLicensing'>) => {
  const { amount, discountPercentage, descriptionDetail, isOverdue } = debit;
  const { total } = useDebits().data.total_preview;
  const advantage = hasLicensing ? 'em até 12x' : discountPercentage ? descriptionDetail : undefined;

  return (
    <Box w={useHasLittleRoom() ? '100%' : '70%'}>
      <Price
        amount={hasLicensing ? total : amount}
        discountPercentage={hasLicensing ? undefined : discountPercentage}
        note={isOverdue ? 'Vencida' : advantage}
        noteColor={isOverdue ? 'status_error' : undefined}
      />
    </Box>
  );
};

/** If the person pays both, they get the vehicle's document. */
const DocumentNote = () => (
  <Box p="8px" borderRadius="4px" bg={colors.neutral_lightest}>
    <Typography type="caption">
      Ao resolver o{' '}
      <Typography type="caption" weight={700}>
        IPVA + Licenciamento
      </Typography>{' '}
      no Tarvio, disponibilizamos o{' '}
      <Typography type="caption" weight={700}>
        CRLV Digital
      </Typography>{' '}
      aqui no App.
    </Typography>
  </Box>
);

const styles = StyleSheet.create({
  frame: {
    padding: 16,
    borderWidth: 1,
    borderColor: colors.neutral_light,
    borderRadius: 4,
    backgroundColor: colors.neutral_white,
  },
});
