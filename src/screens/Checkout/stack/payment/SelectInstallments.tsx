import { Box, Button, RadioButton, Row, Separator, Typography } from '@/design-system';
import { Checkable } from '@/design-system/Checkable';
import { useGoBack } from '@/design-system/useGoBack';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { goBackAndOn } from '@/hooks/navigation/goBackAndOn';
import { useParams } from '@/hooks/navigation/useParams';
import { useAppDispatch } from '@/store/hooks';
import { formatAmount } from '@/utils/money';

import { FeeGate } from '../../form/FeeGate';
import { chooseInstallments } from '../../state/choices';
import { type InstallmentOption, useCurrentTariffValue, useInstallmentOptions } from '../../state/rates';
import { useCybersourceProfile } from '../../state/useCybersourceProfile';
import { StepScreen } from '../StepScreen';
import { useDecided } from './usePaymentNavigation';

/** Into how many instalments a card payment is split. Either checkout opens it over itself. */
export const SelectInstallments = () => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const { card = 0, handleConfirmation } = useParams<'NewSelectInstallments'>();
  const { installments } = useCheckout();
  const options = useInstallmentOptions(card);
  const { isKnown } = useCurrentTariffValue();
  const confirm = () => (handleConfirmation ? goBackAndOn(goBack, handleConfirmation) : goBack());
  useDecided(goBack);
  useCybersourceProfile();

  return (
    <StepScreen
      title="Escolha de parcelas"
      footer={<Button contained text="Escolher" disabled={!installments[card] || !isKnown} onPress={confirm} />}
    >
      <FeeGate>
        {options.map((option) => (
          <Installment
            key={option.value}
            option={option}
            isSelected={installments[card] === option.value}
            onPress={() => dispatch(chooseInstallments(option.value, card))}
          />
        ))}
      </FeeGate>
    </StepScreen>
  );
};

type InstallmentProps = { option: InstallmentOption; isSelected: boolean; onPress: () => void };

const Installment = ({ option: { label, total }, isSelected, onPress }: InstallmentProps) => {
  const [count, amount] = label.split(' de ');
  return (
    <>
      <Checkable
        role="radio"
        isChecked={isSelected}
        aria-label={`${label}, total ${formatAmount(total)}`}
        onPress={onPress}
      >
        <Row alignItems="center" minHeight={56} py="8px" style={{ gap: 16 }}>
          <RadioButton isChecked={isSelected} />
          <Row flex={1} flexWrap="wrap" alignItems="center" style={{ columnGap: 8 }}>
            <Box flexGrow={1} flexShrink={1} flexBasis={110}>
              <Typography type="button">
                {`${count} de `}
                <Typography type="button" color="brand_primary_darkest">
                  {amount}
                </Typography>
              </Typography>
            </Box>
            <Typography type="body2">{formatAmount(total)}</Typography>
          </Row>
        </Row>
      </Checkable>
      <Separator />
    </>
  );
};
