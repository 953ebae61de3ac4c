import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Disclaimer, RadioButton, Row, SpaceY, Typography } from '@/design-system';
import { Checkable } from '@/design-system/Checkable';
import { useAvailablePaymentMethods } from '@/hooks/checkout/useAvailablePaymentMethods';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { formatAmount } from '@/utils/money';

import { useFirstQuestion } from '../form/AdditionalForm';
import { AddressForm } from '../form/AddressForm';
import { PayerFields } from '../form/PayerFields';
import { useCurrentTariffValue } from '../state/rates';
import { ADDRESS, PaymentSection } from './PaymentSection';

type BoletoProps = { method: 'BOLETO' | 'INSTALLMENT_BILLET'; choose: (method: CheckoutPaymentMethod) => void };

/** In centavos. The partner offers no instalments for smaller amounts. */
const LEAST_IN_INSTALLMENTS = 15_000;

/** A boleto, for one payment or for instalments with a partner. */
export const Boleto = ({ method, choose }: BoletoProps) => {
  const { total } = useCheckout();
  const { data: available } = useAvailablePaymentMethods();
  const { isKnown } = useCurrentTariffValue();
  const isSplit = method === 'INSTALLMENT_BILLET';
  const firstQuestion = useFirstQuestion();
  const isTooLittle = isSplit && total < LEAST_IN_INSTALLMENTS;

  return (
    <PaymentSection
      method={method}
      required={['billet.name', 'billet.cpf', ...(isSplit ? ADDRESS : [])]}
      isHeldBack={isTooLittle}
    >
      {available.includes('INSTALLMENT_BILLET') && (
        <SpaceY y="16px">
          <Typography>Escolha como deseja pagar</Typography>
          {available.includes('BOLETO') && (
            <Row role="radiogroup" aria-label="Escolha como deseja pagar" flexWrap="wrap" style={{ columnGap: 24 }}>
              <Choice label="Á vista" isChecked={!isSplit} onPress={() => choose('BOLETO')} />
              <Choice label="Parcelado" isChecked={isSplit} onPress={() => choose('INSTALLMENT_BILLET')} />
            </Row>
          )}
          {isTooLittle && isKnown && <Disclaimer color="YELLOW" noIcon text={<TooLittle />} />}
          {isSplit ? (
            <SpaceY y="16px">
              <RemotePicture path="img/boletoflex.png" width="100%" height={96} />
              <Typography>
                Ao escolher a opção de boleto parcelado, você será redirecionado para o nosso parceiro.
              </Typography>
            </SpaceY>
          ) : (
            isKnown && (
              <Typography>
                {'1x de '}
                <Typography weight={700}>{formatAmount(total)}</Typography>
              </Typography>
            )
          )}
        </SpaceY>
      )}
      <PayerFields path="billet" next={isSplit ? 'address.0.cep' : firstQuestion} />
      {isSplit && <AddressForm next={firstQuestion} />}
    </PaymentSection>
  );
};

const TooLittle = () => (
  <Typography type="body2">
    O valor mínimo para boleto parcelado deve ser de
    <Typography type="body2" weight={700}>{` ${formatAmount(LEAST_IN_INSTALLMENTS)}`}</Typography>
  </Typography>
);

type ChoiceProps = { label: string; isChecked: boolean; onPress: () => void };

const Choice = ({ label, isChecked, onPress }: ChoiceProps) => (
  <Checkable role="radio" isChecked={isChecked} aria-label={label} onPress={onPress}>
    <Row alignItems="center" minHeight={44} style={{ gap: 8 }}>
      <RadioButton isChecked={isChecked} />
      <Typography>{label}</Typography>
    </Row>
  </Checkable>
);
