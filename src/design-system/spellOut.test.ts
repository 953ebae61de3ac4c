import { formatPhone } from '@/utils/phone';

import { spellOut } from './spellOut';

it.each([
  ['O veículo de placa ABC1D23 é seu', 'O veículo de placa A B C 1 D 2 3 é seu'],
  ['ABC 1234', 'A B C 1 2 3 4'],
  [['Enviado para: ', formatPhone('11987654321')], 'Enviado para: 1 1 9 8 7 6 5 4 3 2 1'],
  ['CPF 529.982.247-25', 'CPF 5 2 9 9 8 2 2 4 7 2 5'],
  ['Sua CNH 2026 e o IPVA 2027', undefined],
  ['R$ 1.155,02', undefined],
])('has plates and numbers of people and papers said sign by sign: %s', (text, said) =>
  expect(spellOut(text)).toBe(said),
);
