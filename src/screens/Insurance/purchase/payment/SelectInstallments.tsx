import { useEffect, useState } from 'react';

import { sendEvent } from '@/analytics/analytics';
import type { InstallmentSuhai } from '@/api/insurance/quotations';
import { InstallmentChoice } from '@/components/forms/InstallmentChoice';
import { ServicesLayout } from '@/components/layout/ServicesLayout';
import { Box, Icons, Row, Typography } from '@/design-system';
import { numberToReal } from '@/utils/money';

import { useMultiInsuranceForm } from '../../form';
import { useInsuranceNavigation } from '../../routes';
import { installmentsBy } from './installments';

export const SelectInstallments = () => {
  const navigation = useInsuranceNavigation();
  const { getValues, setValue } = useMultiInsuranceForm();
  const [selected, setSelected] = useState<InstallmentSuhai>();
  useEffect(() => sendEvent('SUHAI_VISUALIZOU_TELA_DE_SELEÇÃO_DE_PARCELAS'), []);
  const { chosenPlan, paymentMethod } = getValues('context');

  const select = (installment: InstallmentSuhai) => {
    setSelected(installment);
    sendEvent('SUHAI_CLICOU_ESCOLHA_DE_PARCELAS', { NUMERO_DE_PARCELAS: installment.number });
  };

  const goOn = () => {
    setValue('context.chosenInstallment', selected!);
    navigation.navigate(paymentMethod === 'CARTAO' ? 'CreditCardForm' : 'CheckoutConfirm');
  };

  return (
    <ServicesLayout
      headerTitle="Escolha de parcelas"
      fixedButton
      buttonTitle="Continuar"
      isButtonDisabled={!selected}
      onPressFixedButton={goOn}
    >
      {paymentMethod === 'CARTAO' && (
        <Row alignItems="center" pb="16px" style={{ gap: 16 }}>
          <Icons icon="Ajuda" />
          <Typography type="body2" flex={1}>
            O valor total das parcelas não ocupa o limite do cartão de crédito.
          </Typography>
        </Row>
      )}
      <Box role="radiogroup" aria-label="Escolha de parcelas">
        {installmentsBy(paymentMethod, chosenPlan).map((installment) => (
          <InstallmentChoice
            key={installment.number}
            count={`${installment.number}x`}
            amount={numberToReal(installment.value)}
            total={installment.number > 1 ? numberToReal(installment.totalPrice) : undefined}
            isSelected={installment.number === selected?.number}
            onPress={() => select(installment)}
          />
        ))}
      </Box>
    </ServicesLayout>
  );
};
