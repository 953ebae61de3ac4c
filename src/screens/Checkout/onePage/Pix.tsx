import { useFirstQuestion } from '../form/AdditionalForm';
import { PayerFields } from '../form/PayerFields';
import { PaymentSection } from './PaymentSection';

export const Pix = () => (
  <PaymentSection method="PIX" required={['pix.name', 'pix.cpf']}>
    <PayerFields path="pix" next={useFirstQuestion()} />
  </PaymentSection>
);
