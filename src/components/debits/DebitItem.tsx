import { memo, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import type { Debit } from '@/api/debits/debits';
import { Box, CheckBox, type ColorName, colors, Icons, RadioButton, Row, Typography } from '@/design-system';
import { TextRow } from '@/design-system/TextRow';
import { TouchArea } from '@/design-system/TouchArea';
import { hasDebit } from '@/store/checkout/debitSelection';
import { useAppSelector } from '@/store/hooks';
import { dateTimeFormatter } from '@/utils/dates';
import { formatAmount } from '@/utils/money';

import { DebitExtraInfoModal } from './DebitExtraInfoModal';
import { InProcessDebitTag } from './InProcessDebitTag';

type DebitItemProps = {
  debit: Debit;
  isInCheckout: boolean;
  /** The vehicle has to be unblocked before this can be selected. */
  isLocked: boolean;
  /** Who selects this pays nothing else of its group. */
  isRadio: boolean;
  /** The next ones stand for this one. */
  hasOr: boolean;
  /** Whether a control shows that it can be selected, or can't. */
  hasControl?: boolean;
  /** That of a debit which can't be selected. */
  refusedColor?: ColorName;
  onPress: (debit: Debit) => void;
};

/** One debit: selected by a press in the checkout, opened by it elsewhere. A growing list draws only its new ones. */
export const DebitItem = memo((props: DebitItemProps) => {
  const { debit, isInCheckout, isLocked, isRadio, hasOr, onPress } = props;
  const { description, amount, isPayable, inProcess } = debit;
  const { hasControl = isInCheckout && isPayable, refusedColor = 'neutral_medium' } = props;
  const canPress = isPayable && !isLocked && !(isInCheckout && inProcess);
  const press = canPress ? () => onPress(debit) : undefined;
  const greyed = inProcess ? 'neutral_medium' : refusedColor;
  const color = isInCheckout && !canPress ? greyed : 'neutral_darkest';

  return (
    <>
      {/* The control, or the name, is what screen readers and keyboards press; a finger may hit the row anywhere. */}
      <Pressable accessible={false} tabIndex={-1} disabled={!press} onPress={press} style={styles.row}>
        {inProcess && <InProcessDebitTag />}
        <Row>
          {hasControl && <SelectionControl debit={debit} isRadio={isRadio} onPress={press} />}
          <Box flex={1}>
            <TextRow style={styles.named}>
              <TouchArea role="link" onPress={isInCheckout ? undefined : press} style={styles.name}>
                <Typography type="body2" weight={500} color={color}>
                  {description}
                </Typography>
              </TouchArea>
              <Typography type="body2" weight={700} flexShrink={0} color={color}>
                {formatAmount(amount)}
              </Typography>
            </TextRow>
            <Detail debit={debit} />
            <DueDate debit={debit} />
          </Box>
        </Row>
      </Pressable>
      {hasOr && <Or />}
    </>
  );
});

type SelectionControlProps = { debit: Debit; isRadio: boolean; onPress?: () => void };

/** Follows the selection by itself, so that nothing else of a long list is drawn again with it. */
const SelectionControl = ({ debit, isRadio, onPress }: SelectionControlProps) => {
  const isSelected = useAppSelector(({ checkout }) => hasDebit(checkout.debits, debit.id));
  const Control = isRadio ? RadioButton : CheckBox;
  return (
    <Box w={24} mr="12px">
      <Control
        isChecked={isSelected && Boolean(onPress)}
        disabled={!onPress}
        aria-label={`${debit.description}, ${formatAmount(debit.amount)}`}
        onPress={onPress ?? doNothing}
      />
    </Box>
  );
};

const Detail = ({ debit: { descriptionDetail, extra_info } }: { debit: Debit }) => {
  const [isExplained, setExplained] = useState(false);
  if (!descriptionDetail) return null;
  return (
    <Row alignItems="center" pt="4px">
      <Typography type="caption" color="status_success" flexShrink={1}>
        {descriptionDetail}
      </Typography>
      {extra_info && (
        <>
          <TouchArea
            aria-label={extra_info.title || 'Saiba mais'}
            onPress={() => setExplained(true)}
            style={styles.explanation}
          >
            <Icons icon="Ajuda" width={16} height={16} fill={colors.brand_primary_darkest} />
          </TouchArea>
          <DebitExtraInfoModal
            visible={isExplained}
            title={extra_info.title}
            description={extra_info.description}
            closeModal={() => setExplained(false)}
          />
        </>
      )}
    </Row>
  );
};

const DueDate = ({ debit: { dueDateStatus, labelDueDate, isOverdue } }: { debit: Debit }) => {
  const color = isOverdue ? 'status_error' : 'neutral_dark';
  return (
    <TextRow justifyContent="space-between" pt="4px">
      <Typography type="caption" color={color}>
        {dueDateStatus}
      </Typography>
      {labelDueDate ? (
        <Typography type="caption" color={color}>
          {dateTimeFormatter(labelDueDate, 'dd/MM/yy')}
        </Typography>
      ) : null}
    </TextRow>
  );
};

const Or = () => (
  <Row alignItems="center" pb="4px">
    <Typography type="body2" weight={700} mr="8px">
      Ou
    </Typography>
    <Box flex={1} h={1} bg={colors.neutral_light} />
  </Row>
);

const doNothing = () => undefined;

const styles = StyleSheet.create({
  row: { minHeight: 44, paddingVertical: 8 },
  named: { columnGap: 16 },
  name: { flexGrow: 1, flexShrink: 1 },
  // As high as a finger needs: the row around it does something else.
  explanation: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
