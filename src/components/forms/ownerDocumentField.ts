import type { ControlledFieldDescriptor } from './controlledFields';

/** The CPF or CNPJ of the vehicle's owner. */
export const ownerDocumentField = {
  _type: 'input',
  name: 'vehicleOwnerDocument',
  label: 'CPF/CNPJ do proprietário do veículo*',
  type: 'cpf-or-cnpj',
  required: true,
  validateMessage: 'CPF/CNPJ inválido',
  shouldNotValidateWhileTyping: true,
} satisfies ControlledFieldDescriptor;
