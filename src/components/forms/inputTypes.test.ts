import { matchTypeWithValidate } from './inputTypes';

const nextYear = String(new Date().getFullYear() + 1).slice(2);

it.each([
  ['license-plate', ['ABC1234', 'abc1d23'], ['ABC-1234', 'AB1234', 'ABCD123', '']],
  ['optional-license-plate', ['', 'ABC1D23'], ['ABC1']],
  ['cel-phone', ['11987654321'], ['1198765432', '10987654321', '55119876543']],
  ['cpf-or-cnpj', ['52998224725', '11222333000181'], ['52998224724', '11222333000180', '123']],
  [
    'name',
    ["D'Ávila da Silva", ' D’Ávila  Souza ', 'Günther Müller', 'Maria D. Souza', 'Maria D S.Souza'],
    ['Maria', 'M Souza', 'Maria 2', 'Maria D.'],
  ],
  ['credit-card', ['4111 1111 1111 1111'], ['4111 1111 1111 1112', '4111111111111111']],
  ['credit-card-expiration-date', [`12/${nextYear}`], ['01/20', '1299']],
  ['renavam', ['12345678'], ['1234567', 'abcdefgh', '']],
  ['cnpj', ['qualquer'], []],
] as const)('%s', (type, valid, invalid) => {
  const validate = matchTypeWithValidate(type);
  expect(valid.filter((value) => validate(value) !== true)).toEqual([]);
  expect(invalid.filter((value) => validate(value) === true)).toEqual([]);
});
