import { memo, useState } from 'react';
import { Platform, Pressable, StyleSheet, type TextProps } from 'react-native';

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
  /** The vehicle has to be unblocked before this debit can be selected. */
  isLocked: boolean;
  /** Selecting this debit excludes the others of its group. */
  isRadio: boolean;
  /** The next debits are an alternative to this one. */
  hasOr: boolean;
  /** Shows a control, which can be selected or is greyed. */
  hasControl?: boolean;
  /** The colour of a debit that can't be selected. */
  refusedColor?: ColorName;
  onPress: (debit: Debit) => void;
};

/**
 * One debit. A press selects it in the checkout, and opens it elsewhere. When a list grows, only the new debits are drawn.
 */
export const DebitItem = memo((props: DebitItemProps) => {
  const { debit, isInCheckout, isLocked, isRadio, hasOr, onPress } = props;
  const { description, amount, isPayable, inProcess } = debit;
  const { hasControl = isInCheckout && isPayable, refusedColor = 'neutral_medium' } = props;
  const canPress = isPayable && !isLocked && !(isInCheckout && inProcess);
  const press = canPress ? () => onPress(debit) : undefined;
  const greyed = inProcess ? 'neutral_medium' : refusedColor;
  const color = isInCheckout && !canPress ? greyed : 'neutral_darkest';
  const open = isInCheckout ? undefined : press;
  // A screen reader stops once at each debit: at the control, or else at the name. In a browser, it stops only at something
  // that can be pressed.
  const isOneStop = hasControl || open !== undefined || Platform.OS !== 'web';
  const rest = isOneStop ? UNSAID : undefined;

  return (
    <>
      {/* Screen readers and keyboards press the control or the name. A finger may press anywhere on the row. */}
      <Pressable accessible={false} tabIndex={-1} disabled={!press} onPress={press} style={styles.row}>
        {inProcess && <InProcessDebitTag />}
        <Row>
          {hasControl && <SelectionControl debit={debit} isRadio={isRadio} onPress={press} />}
          <Box flex={1}>
            <TextRow style={styles.named}>
              <TouchArea
                role="link"
                onPress={open}
                {...(isOneStop && !hasControl && { accessible: true, 'aria-label': sentenceOf(debit) })}
                style={styles.name}
              >
                <Typography type="body2" weight={500} color={color} {...(hasControl && UNSAID)}>
                  {description}
                </Typography>
              </TouchArea>
              <Typography type="body2" weight={700} flexShrink={0} color={color} {...rest}>
                {formatAmount(amount)}
              </Typography>
            </TextRow>
            <Detail debit={debit} rest={rest} />
            <DueDate debit={debit} rest={rest} />
          </Box>
        </Row>
      </Pressable>
      {hasOr && <Or />}
    </>
  );
});

type SelectionControlProps = { debit: Debit; isRadio: boolean; onPress?: () => void };

/** Reads the selection itself, so that a change doesn't draw the rest of a long list again. */
const SelectionControl = ({ debit, isRadio, onPress }: SelectionControlProps) => {
  const isSelected = useAppSelector(({ checkout }) => hasDebit(checkout.debits, debit.id));
  const Control = isRadio ? RadioButton : CheckBox;
  return (
    <Box w={24} mr="12px">
      <Control
        isChecked={isSelected && Boolean(onPress)}
        disabled={!onPress}
        aria-label={sentenceOf(debit)}
        onPress={onPress ?? doNothing}
      />
    </Box>
  );
};

/** All facts about the debit in one sentence. Then a screen reader needs no other stop. */
const sentenceOf = ({ description, amount, descriptionDetail, dueDateStatus = '', labelDueDate }: Debit) => {
  const due = `${dueDateStatus.toLowerCase()} ${labelDueDate ? dateTimeFormatter(labelDueDate, 'dd/MM/yyyy') : ''}`;
  return [description, formatAmount(amount), descriptionDetail, due.trim()].filter(Boolean).join(', ');
};

/** For a text that the screen reader already says elsewhere. */
const UNSAID: TextProps =
  Platform.OS === 'web' ? { 'aria-hidden': true } : { accessible: false, importantForAccessibility: 'no' };

type DetailProps = { debit: Debit; rest?: TextProps };

const Detail = ({ debit: { descriptionDetail, extra_info }, rest }: DetailProps) => {
  const [isExplained, setExplained] = useState(false);
  if (!descriptionDetail) return null;
  return (
    <Row alignItems="center" pt="4px">
      <Typography type="caption" color="status_success" flexShrink={1} {...rest}>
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

const DueDate = ({ debit: { dueDateStatus, labelDueDate, isOverdue }, rest }: DetailProps) => {
  const color = isOverdue ? 'status_error' : 'neutral_dark';
  return (
    <TextRow justifyContent="space-between" pt="4px">
      <Typography type="caption" color={color} {...rest}>
        {dueDateStatus}
      </Typography>
      {labelDueDate ? (
        <Typography type="caption" color={color} {...rest}>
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
  // High enough for a finger, because a press on the row around it does something else.
  explanation: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
