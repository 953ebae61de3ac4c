import { Platform } from 'react-native';

import type { ControlledFieldDescriptor } from '@/components/forms/controlledFields';
import { SIGN_UP_KEYS } from '@/platform/autofill/keys';
import { plateIsValid, toPlate } from '@/utils/plate';

/** The fields of a sign-in with a plate. */

export const plateField = {
  _type: 'input',
  name: 'vehicle.licensePlate',
  MMKVKey: SIGN_UP_KEYS.plate,
  label: 'Placa do veículo',
  // If the person corrects a letter, a mask would remove the characters after it.
  transformValue: (text: string) => toPlate(text).toUpperCase(),
  validate: (plate: string) => plateIsValid(plate),
  validateMessage: 'Placa inválida',
  disclaimer: 'Opcional',
  shouldNotValidateWhileTyping: true,
  autoCapitalize: 'characters',
  // Android keyboards suggest words in every field except password fields.
  keyboardType: Platform.OS === 'android' ? 'visible-password' : 'default',
} satisfies ControlledFieldDescriptor;

export const phoneField = {
  _type: 'input',
  name: 'user.phone',
  MMKVKey: SIGN_UP_KEYS.phone,
  label: 'Celular*',
  placeholder: '(xx) xxxxx - xxxx',
  type: 'cel-phone',
  required: true,
  disclaimer: 'Insira o número com o DDD sem o zero',
  shouldNotValidateWhileTyping: true,
  autoComplete: 'tel',
} satisfies ControlledFieldDescriptor;
