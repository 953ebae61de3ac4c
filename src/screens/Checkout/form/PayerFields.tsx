import { PaymentFormRenderer } from '@/components/forms/PaymentFormRenderer';

import { useCheckoutFlow } from '../order/flows';

/** The fields about the payer, for Pix or a boleto. */
export const PayerFields = ({ path, next }: { path: 'pix' | 'billet'; next?: string }) => {
  const { isInSteps } = useCheckoutFlow();
  const nameInSteps = path === 'pix' ? 'Nome completo' : 'Seu nome completo';
  return (
    <PaymentFormRenderer
      next={next}
      form={[
        {
          _type: 'input',
          name: `${path}.name`,
          type: 'name',
          label: isInSteps ? nameInSteps : 'Nome completo*',
          placeholder: isInSteps ? 'Digite o nome completo' : undefined,
          required: true,
          validateMessage: 'Nome inválido',
          shouldNotValidateWhileTyping: true,
          autoComplete: 'name',
        },
        {
          _type: 'input',
          name: `${path}.cpf`,
          type: 'cpf',
          label: isInSteps ? 'Seu CPF' : 'CPF*',
          placeholder: isInSteps ? 'Digite somente os números' : undefined,
          required: true,
          validateMessage: 'CPF inválido',
          shouldNotValidateWhileTyping: true,
          occludeRecording: true,
        },
      ]}
    />
  );
};
