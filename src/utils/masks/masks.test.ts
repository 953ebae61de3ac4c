import { mobileNumberFault } from '../mobileNumber';
import { MaskMoney } from '../money';
import { caretInMask, caretInMoney } from './caretInMask';
import { encodeByPattern } from './encodeByPattern';
import { type FieldValue, type InputMaskType, typeDecoder } from './typeDecoder';

it.each([
  ['1234', '999.999', '123.4'],
  ['123', '999.999', '123'],
  ['a1bc', 'AAA9S99', 'abc'],
  ['ABC-1D23', 'AAA9S99', 'ABC1D23'],
  ['1#2', '9*9', '1#2'],
  ['1a2', 'no-mask', '1a2'],
])('writes %s into %s', (text, pattern, encoded) => {
  expect(encodeByPattern(text, pattern)).toBe(encoded);
});

it.each<[InputMaskType, string, FieldValue, string]>([
  ['cel-phone', '1', '1', '(1'],
  ['cel-phone', '(11) 98765-43210', '11987654321', '(11) 98765-4321'],
  ['cel-phone', '+55 11 98765-4321', '11987654321', '(11) 98765-4321'],
  ['cel-phone', '5555987654321', '55987654321', '(55) 98765-4321'],
  ['cel-phone', '(011) 98765-4321', '11987654321', '(11) 98765-4321'],
  ['cpf', '123.456.789-0123', '12345678901', '123.456.789-01'],
  ['cpf-or-cnpj', '123456789012', '123456789012', '123.456.789-012'],
  ['cpf-or-cnpj', '1234567890123', '1234567890123', '12.345.678/9012-3'],
  ['cpf-or-cnpj', '12.345.678/9012-345', '12345678901234', '12.345.678/9012-34'],
  ['datetime', '2902', '29/02', '29/02'],
  ['datetime', '29/2/', '29/02/', '29/02/'],
  ['datetime', '1985-02-01', '01/02/1985', '01/02/1985'],
  ['credit-card-expiration-date', '05/2031', '05/31', '05/31'],
  ['credit-card-expiration-date', '2031-05', '05/31', '05/31'],
  ['zip-code', '01310-1009', '01310100', '01310-100'],
  ['credit-card', '4111111111111111', '4111 1111 1111 1111', '4111 1111 1111 1111'],
  ['email', 'ana@exemplo.com ', 'ana@exemplo.com', 'ana@exemplo.com'],
  ['only-numbers', ' 12 3', '123', '123'],
  ['renavam', '0012 3456 789 ', '00123456789', '00123456789'],
  ['money', 'R$ 1,234', 12.34, 'R$ 12,34'],
  ['money', 'R$ 1,2', 0.12, 'R$ 0,12'],
  ['money', '', 0, 'R$ 0,00'],
  ['money', '18.000', 18_000, 'R$ 18.000,00'],
  ['money', 'R$ 0,00R$ 1.200.000 ', 1_200_000, 'R$ 1.200.000,00'],
  ['money', 'R$ 1.000.0000,00', 10_000_000, 'R$ 10.000.000,00'],
])('%s: %s is stored as %s and shown as %s', (type, typed, stored, shown) => {
  const { input, output } = typeDecoder(type);
  expect(output(typed)).toBe(stored);
  expect(input(stored)).toBe(shown);
});

it.each([
  ['+55 11 98765-4321', '11987654321'],
  ['55 91 98765-4321', '91987654321'],
  ['+55 (011) 98765-4321', '11987654321'],
  ['011 98765-4321', '11987654321'],
  ['(55) 98765-4321', '55987654321'],
  ['(11) 98765-43210', '11987654321'],
])('takes a mobile number that is typed key by key: %s', (keys, phone) => {
  expect(typeKeys('cel-phone', keys)).toBe(phone);
});

it.each(['0531', '5/31', '052031', '5/2031'])('takes a card’s expiry that is typed key by key: %s', (keys) => {
  expect(typeKeys('credit-card-expiration-date', keys)).toBe('05/31');
});

const typeKeys = (type: InputMaskType, keys: string) => {
  const { input, output } = typeDecoder(type);
  return [...keys].reduce<FieldValue>((value, key) => output(input(value) + key), '');
};

it.each([
  ['11987654321', undefined],
  ['119876', 'Faltam 5 dígitos'],
  ['1198765432', 'Falta 1 dígito'],
  ['987654321', 'Falta o DDD'],
  ['1187654321', 'Falta o 9 depois do DDD'],
  ['551198765432', 'Confira o número: são o DDD e mais 9 dígitos, começando por 9'],
])('says what the mobile number %s lacks', (digits, fault) => expect(mobileNumberFault(digits)).toBe(fault));

it('reads any digits as money', () => {
  expect(['', '5', '0123', '000123', 1234567].map(MaskMoney)).toEqual([
    'R$ 0,00',
    'R$ 0,05',
    'R$ 1,23',
    'R$ 1,23',
    'R$ 12.345,67',
  ]);
});

/** Splits "12|3" into the text and the caret's place. */
const parted = (drawn: string) => [drawn.replace('|', ''), drawn.indexOf('|')] as const;

it.each([
  ['a digit in the middle', '123.49|5.678-9', '123.49|5.567-89'],
  ['a digit that makes a separator', '1234|', '123.4|'],
  ['a digit before a separator', '1239|.456', '123.9|45.6'],
  ['a separator deleted', '123|456', '123|.456'],
  ['a letter that is dropped', '12x|3.456', '12|3.456'],
  ['a paste over the start', '98765|3.456', '987.65|3.456'],
  ['small letters made capital', 'ABc|1D23', 'ABC|1D23'],
])('keeps the caret after %s', (_, typed, masked) => {
  expect(caretInMask(...parted(typed), parted(masked)[0])).toBe(parted(masked)[1]);
});

it.each([
  ['a digit at the end', 'R$ 0,004|', 'R$ 0,04|'],
  ['a digit before the comma', 'R$ 07|,00', 'R$ 7|,00'],
  ['the first digit deleted', 'R$ |,23', 'R$ 0|,23'],
  ['a dot deleted', 'R$ 1|234,56', 'R$ 1|.234,56'],
  ['a digit before all others', 'R$ 9|1.234,56', 'R$ 9|1.234,56'],
])('keeps the caret in money after %s', (_, typed, masked) => {
  expect(caretInMoney(...parted(typed), parted(masked)[0])).toBe(parted(masked)[1]);
});
