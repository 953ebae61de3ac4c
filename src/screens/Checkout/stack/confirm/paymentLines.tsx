/*
 * Builds the confirmation lines for the owner's document and the payment method from the form
 * values and the checkout state. A saved card replaces the icon and text of its method, a single
 * typed card replaces only the text, and two typed cards add a line each below. The action for
 * changing the method goes to the caller for a saved card and to the choice of methods otherwise.
 */
import { useWatch } from 'react-hook-form';

import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import type { IconName } from '@/design-system';
import { useCheckout } from '@/hooks/checkout/useCheckout';
import { findCreditCardFlag } from '@/utils/creditCardType';
import { encodeByPattern } from '@/utils/masks/encodeByPattern';

import { CheckoutInfoCard, InfoFrame } from '../../form/CheckoutInfoCard';
import type { PaymentFormValues } from '../../form/paymentForm';
import { usePaymentFormContext } from '../../order/PaymentContext';
import { iconOfCard } from '../../state/savedCards';
import { usePaymentNavigation } from '../payment/usePaymentNavigation';

/** The vehicle's owner. */
export const CheckoutDocumentOwner = () => {
  const { turnDrawerOn } = usePaymentFormContext();
  // useWatch renders the line again when the form value changes, so an edited document appears
  // without reopening the step.
  const document = useWatch<PaymentFormValues, 'vehicle.vehicleOwnerDocument'>({
    name: 'vehicle.vehicleOwnerDocument',
  });
  return (
    <InfoFrame>
      <CheckoutInfoCard
        icon="Pessoa"
        title="CPF do proprietário do veículo"
        description={document ? masked(document) : 'Não informado'}
        callToAction="Alterar"
        onPressCallToAction={() => turnDrawerOn('ownerDocument')}
      />
    </InfoFrame>
  );
};

/**
 * The length picks the mask: 14 digits are more than 12 and take the longer one, 11 digits take
 * the shorter one.
 */
const masked = (digits: string) =>
  encodeByPattern(digits, digits.length > 12 ? '99.999.999/9999-99' : '999.999.999-999');

/**
 * The Record type requires an entry for each payment method, so a new method fails to compile
 * until it has a line here.
 */
const LINES: Record<CheckoutPaymentMethod, { title: string; description: string; icon: IconName }> = {
  PIX: { title: 'Pix', description: 'À vista', icon: 'Pix' },
  CREDIT_CARD: { title: 'Cartão de crédito', description: '2 Cartões', icon: 'Cartao' },
  BOLETO: { title: 'Boleto', description: 'À vista', icon: 'Boleto' },
  INSTALLMENT_BILLET: { title: 'Boleto parcelado', description: 'Em até 24x', icon: 'BoletoParcelado' },
};

/** The payment method, with its card or cards. */
export const PaymentLine = ({ onChangeSavedCard }: { onChangeSavedCard: () => void }) => {
  const { chooseAgain } = usePaymentNavigation();
  const { selectedPaymentMethods: methods, tokenCardData } = useCheckout();
  const typed = useWatch<PaymentFormValues, 'card'>({ name: 'card' });
  // An empty list falls back to PIX, which keeps the lookup in LINES valid while no method is
  // chosen.
  const [method = 'PIX'] = methods;
  const line = LINES[method];
  const saved = method === 'CREDIT_CARD' && tokenCardData.isUsingTokenizedCard && tokenCardData.selectedTokenizedCard;
  // The form can hold more cards than are being used. The number of methods limits them: one
  // CREDIT_CARD entry takes only the first typed card, two entries take both.
  const cards = method === 'CREDIT_CARD' && !saved ? typed.slice(0, methods.length) : [];
  const names = cards.map(
    ({ creditCardNumber }) => `${findCreditCardFlag(creditCardNumber)} **** ${creditCardNumber.slice(-4)}`,
  );

  // The order of the spreads matters: the saved card or the single typed card must come after the
  // general line to override it.
  return (
    <>
      <InfoFrame>
        <CheckoutInfoCard
          {...line}
          {...(saved && { icon: iconOfCard(saved), description: nameOfCard(saved) })}
          {...(names.length === 1 && { description: names[0] })}
          callToAction="Alterar"
          onPressCallToAction={saved ? onChangeSavedCard : chooseAgain}
        />
      </InfoFrame>
      {names.length > 1 &&
        names.map((name, index) => (
          <InfoFrame key={index} mt="8px">
            <CheckoutInfoCard icon="Cartao" title={`Cartão ${index + 1}`} description={name} />
          </InfoFrame>
        ))}
    </>
  );
};

/**
 * The default word applies only when brand is undefined. A card with the brand Visa and the digits
 * 1234 reads as Visa **** 1234.
 */
export const nameOfCard = ({ brand = 'Cartão', cardLastDigits }: { brand?: string; cardLastDigits: string }) =>
  `${brand} **** ${cardLastDigits}`;
