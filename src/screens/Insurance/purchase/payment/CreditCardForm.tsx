import { useEffect } from 'react';

import { sendEvent } from '@/analytics/analytics';
import { useCardFields } from '@/components/forms/CardFields';
import { FormStep } from '@/components/forms/FormStep';
import { PictureHeading } from '@/components/media/PictureHeading';

import { useInsuranceNavigation } from '../../routes';

/** The credit card for the insurance. */
export const CreditCardForm = () => {
  const navigation = useInsuranceNavigation();
  const { fields, help } = useCardFields({ path: 'creditCardData', withoutCpf: true });
  useEffect(() => sendEvent('SUHAI_VISUALIZOU_TELA_DE_DADOS_DO_CARTÃO_DE_CRÉDITO'), []);
  return (
    <FormStep
      headerTitle="Cartão de crédito"
      heading={
        <PictureHeading path="img/HandCard.png" width={96} height={102} mb="24px">
          Insira os dados do seu cartão
        </PictureHeading>
      }
      fields={fields}
      fixedButton
      buttonTitle="Continuar"
      onNext={() => navigation.navigate('CheckoutConfirm')}
    >
      {help}
    </FormStep>
  );
};
