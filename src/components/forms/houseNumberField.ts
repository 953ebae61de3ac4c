import type { ControlledFieldProps } from './useControlledField';

/**
 * The number of an address. The field doesn't remove other characters, so that the person sees and corrects them. If it
 * kept only the digits, "1578 ap 12" would become number 157812.
 */
export const houseNumberField = {
  keyboardType: 'number-pad',
  validate: (text: string) => /^\s*\d+\s*$/.test(text),
  validateMessage: 'Digite só o número, ou 0 se não houver',
  shouldNotValidateWhileTyping: true,
} satisfies Partial<ControlledFieldProps>;
