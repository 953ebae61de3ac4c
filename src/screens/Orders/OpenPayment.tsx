import { beforeAnotherOrder } from '@/api/orders/order';
import { SentNotice } from '@/components/orders/SentNotice';
import { forgetLostPayment, type OpenPayment as Payment } from '@/hooks/orders/useOpenPayments';
import { formatAmount } from '@/utils/money';

/** Shows the status of a payment that has no order yet. So the person doesn't think that it worked, or pay twice. */
export const OpenPayment = (payment: Payment) => {
  const amount = formatAmount(payment.total);
  return payment.isLost ? (
    <SentNotice
      text={`Seu pagamento de ${amount} não foi confirmado. ${beforeAnotherOrder(payment.method === 'CREDIT_CARD')}`}
      onAnswer={() => forgetLostPayment(payment)}
    />
  ) : (
    <SentNotice
      text={`Estamos confirmando seu pagamento de ${amount}. O pedido aparece aqui assim que a resposta chegar.`}
    />
  );
};
