/*
 * Lists the instalment options for one card and stores the chosen number in the checkout state as
 * soon as it is tapped. The button only confirms that choice: it closes the screen and, if the
 * opener passed a handler, continues with it.
 */
import { InstallmentChoice } from '@/components/forms/InstallmentChoice';
import { Button } from '@/design-system';
import { useGoBack } from '@/design-system/useGoBack';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { goBackAndOn } from '@/hooks/navigation/goBackAndOn';
import { useParams } from '@/hooks/navigation/useParams';
import { useAppDispatch } from '@/store/hooks';
import { formatAmount } from '@/utils/money';

import { FeeGate } from '../../form/FeeGate';
import { chooseInstallments } from '../../state/choices';
import { useCurrentTariffValue, useInstallmentOptions } from '../../state/rates';
import { useCybersourceProfile } from '../../state/useCybersourceProfile';
import { StepScreen } from '../StepScreen';
import { useDecided } from './usePaymentNavigation';

/** The number of instalments for a card payment. Both checkouts open this screen. */
export const SelectInstallments = () => {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  // The index says which card of a split payment the number belongs to. Without it, the choice
  // applies to the first card.
  const { card = 0, handleConfirmation } = useParams<'NewSelectInstallments'>();
  const { installments } = useCheckout();
  const options = useInstallmentOptions(card);
  const { isKnown } = useCurrentTariffValue();
  // goBackAndOn receives both the return and the next step. While it passes through the payment
  // choice, useUndecidedOnFocus leaves the chosen method in place.
  const confirm = () => (handleConfirmation ? goBackAndOn(goBack, handleConfirmation) : goBack());
  useDecided(goBack);
  useCybersourceProfile();

  return (
    <StepScreen
      title="Escolha de parcelas"
      footer={<Button contained text="Escolher" disabled={!installments[card] || !isKnown} onPress={confirm} />}
    >
      <FeeGate>
        {options.map(({ value, label, total }) => {
          // The label holds two texts: 3x de R$ 50,00 becomes the count 3x and the amount R$
          // 50,00. A label without the separator leaves the amount empty.
          const [count = '', amount = ''] = label.split(' de ');
          return (
            <InstallmentChoice
              key={value}
              {...{ count, amount }}
              total={formatAmount(total)}
              isSelected={installments[card] === value}
              onPress={() => dispatch(chooseInstallments(value, card))}
            />
          );
        })}
      </FeeGate>
    </StepScreen>
  );
};
