import type { CheckoutPaymentMethod } from '@/api/checkout/checkoutRecords';
import { RemotePicture } from '@/components/media/RemotePicture';
import { Box, Row, Typography } from '@/design-system';

type PaymentFormHeadingProps = { title: string; paymentMethod: CheckoutPaymentMethod };

/** Says what a payment form asks for, beside a picture of the method. */
export const PaymentFormHeading = ({ title, paymentMethod }: PaymentFormHeadingProps) => (
  <Row alignItems="center" justifyContent="space-between" mb="24px">
    <Box w="60%">
      <Typography type="subtitle1" role="heading">
        {title}
      </Typography>
    </Box>
    <RemotePicture path={pictures[paymentMethod]} width={96} height={102} />
  </Row>
);

const pictures: Record<CheckoutPaymentMethod, string> = {
  PIX: 'img/HandPix.png',
  BOLETO: 'img/HandBoleto.png',
  INSTALLMENT_BILLET: 'img/HandBoletoParcelado.png',
  CREDIT_CARD: 'img/HandCard.png',
};
