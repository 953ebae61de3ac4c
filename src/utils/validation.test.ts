import { findCreditCardFlag, getCreditCardType } from './creditCardType';
import { formatCpf, validateCNPJ, validateCPF } from './documents';
import { getErrorType } from './driversLicense';
import { capitalize, getFirstAndLastNameByCompleteName, isFullName, tidyName, validateHolderName } from './names';
import { getDeepVal } from './nested';
import { isValidEmail, validateEmail } from './validation';

it.each([
  ['maria@exemplo.com.br', true, true],
  ['maria.souza+1@exemplo.com', true, true],
  ['maria@[127.0.0.1]', true, true],
  ['"maria souza"@exemplo.com', true, false],
  ['joão@exemplo.com', true, false],
  ['maria..souza@exemplo.com', false, false],
  ['maria@exemplo', false, false],
  ['maria@exemplo.c', false, false],
  ['maria @exemplo.com', false, false],
  ['maria.silva', false, false],
  ['gmail.com', false, false],
])('checks the e-mail %s', (email, isAddress, isForAccount) => {
  expect(validateEmail(email)).toBe(isAddress);
  expect(isValidEmail(email)).toBe(isForAccount);
});

it('checks and writes documents, masked or not', () => {
  expect(['11.222.333/0001-81', '11222333000180', '0'.repeat(14), '1122233300018'].map(validateCNPJ)).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect(['529.982.247-25', '52998224724', ''].map(validateCPF)).toEqual([true, false, false]);
  expect(['12345678901', '123.456.789-01', '1234', undefined].map(formatCpf)).toEqual([
    '123.456.789-01',
    '123.456.789-01',
    '1234',
    '',
  ]);
});

it.each([
  ['4', 'Visa'],
  ['5555 5555', 'Mastercard'],
  ['34', 'AmEx'],
  ['6362 97', 'Elo'],
  ['606282', 'Hipercard'],
  ['6011', 'GenericCard'],
  ['', 'GenericCard'],
])('knows the card that begins with %s', (digits, icon) => expect(getCreditCardType(digits)).toBe(icon));

it('takes names and errors apart', () => {
  expect(getFirstAndLastNameByCompleteName(' Maria  da Souza ')).toEqual({ firstName: 'Maria', lastName: 'Souza' });
  expect(getFirstAndLastNameByCompleteName(' ')).toEqual({
    firstName: 'FirstNameNotprovided',
    lastName: 'LastNameNotprovided',
  });
  expect(capitalize('MARIA')).toBe('Maria');
  expect(tidyName(' D’Ávila  Souza ')).toBe("D'Ávila Souza");
  expect(['Ana D’Ávila', 'Ana D´Ávila', 'Ana Ávila 2'].map(isFullName)).toEqual([true, true, false]);
  const holders = ['J P SILVA', 'J. SILVA', 'D’ÁVILA S'];
  expect([...holders, 'SILVA', 'J P', '1 SILVA', ''].filter(validateHolderName)).toEqual(holders);
  expect(getErrorType('CNH ou CPF inválidos')).toBe('cpf, cnh');
});

it('reads a nested value by its path', () => {
  const record = { items: [{ name: 'Ana', empty: null }] };
  expect(getDeepVal(record, 'items[0].name')).toBe('Ana');
  expect(getDeepVal(record, `items[0]['name']`)).toBe('Ana');
  expect(getDeepVal(record, 'items[0].empty.name')).toBeUndefined();
  expect(getDeepVal(null, 'items')).toBeUndefined();
});

it.each([
  ['4011 7812 3456 7890', 'Elo'],
  ['6363 6900 0000 0000', 'Elo'],
  ['6504 1000 0000 0000', 'Elo'],
  ['6500 3400 0000 0000', 'Discover'],
  ['6011 0000 0000 0004', 'Discover'],
  ['4111 1111 1111 1111', 'Visa'],
  ['2720 9900 0000 0007', 'Mastercard'],
  ['3782 822463 10005', 'Amex'],
  ['3056 930902 5904', 'Diners'],
  ['6062 8212 3456 7890', 'Hipercard'],
  ['3530 1113 3330 0000', 'Jcb'],
  ['5078 6012 3456 7890', 'Aura'],
  ['5078 6012 3456 7890 123', 'Aura'],
  ['9999 9999 9999 9999', 'Mastercard'],
])('calls the card %s a card of %s', (number, brand) => expect(findCreditCardFlag(number)).toBe(brand));
