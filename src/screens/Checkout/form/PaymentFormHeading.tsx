import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { PictureHeading } from '@/components/media/PictureHeading';

type PaymentFormHeadingProps = { title: string; paymentMethod: CheckoutPaymentMethod };

/** The heading of a payment form, with a picture of the payment method. */
export const PaymentFormHeading = ({ title, paymentMethod }: PaymentFormHeadingProps) => (
  <PictureHeading path={pictures[paymentMethod]} width={96} height={102} mb="24px">
    {title}
  </PictureHeading>
);

const pictures: Record<CheckoutPaymentMethod, string> = {
  PIX: 'img/HandPix.png',
  BOLETO: 'img/HandBoleto.png',
  INSTALLMENT_BILLET: 'img/HandBoletoParcelado.png',
  CREDIT_CARD: 'img/HandCard.png',
};
