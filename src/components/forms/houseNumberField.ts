import type { ControlledFieldProps } from './useControlledField';

/**
 * How an address's number is typed: what else stands there stays in sight until it is taken out. With its digits alone,
 * "1578 ap 12" would be number 157812.
 */
export const houseNumberField = {
  keyboardType: 'number-pad',
  validate: (text: string) => /^\s*\d+\s*$/.test(text),
  validateMessage: 'Digite só o número, ou 0 se não houver',
  shouldNotValidateWhileTyping: true,
} satisfies Partial<ControlledFieldProps>;
