import type { ControlledFieldDescriptor } from './controlledFields';

/** The CPF or CNPJ of whom the vehicle belongs to. */
export const ownerDocumentField = {
  _type: 'input',
  name: 'vehicleOwnerDocument',
  label: 'CPF/CNPJ do proprietário do veículo*',
  type: 'cpf-or-cnpj',
  required: true,
  validateMessage: 'CPF/CNPJ inválido',
  shouldNotValidateWhileTyping: true,
} satisfies ControlledFieldDescriptor;
