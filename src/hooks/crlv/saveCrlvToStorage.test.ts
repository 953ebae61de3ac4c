import { backend } from '@test/backend';

import { getCars, setCars } from '@/api/auth/cars';

import { saveCrlvToStorage } from './saveCrlvToStorage';

const pdf = 'data:application/pdf;base64,JVBERi0xLjQ=';
const kept = { plate: 'ABC1D23', year: 2023, status: 'UP_TO_DATE', model: 'UNO', uri: 'antigo' };
const other = { ...kept, plate: 'LIV1A00', uri: 'outro' };
const save = (year: number, crlvUri = pdf) =>
  saveCrlvToStorage({ crlv: { plate: 'ABC1D23', year, status: 'UP_TO_DATE' }, crlvUri, model: '-' });

it.each([
  ['puts a newer year in the place of the former', 2024, [other, { ...kept, year: 2024, uri: pdf }]],
  [
    'puts an older year before the one that is there',
    2022,
    [{ ...kept, year: 2022, uri: pdf, model: '-' }, other, kept],
  ],
  ['keeps nothing twice', 2023, [other, kept]],
])('%s', async (_, year, expected) => {
  await setCars([other, kept]);
  await save(year);
  expect(await getCars()).toEqual(expected);
});

it('keeps what it has where the download brings no document', async () => {
  await setCars([kept]);
  backend.faults.push({ method: 'GET', path: '/doc', status: 200, body: { erro: 'fora do ar' }, times: 1 });
  await save(2024, 'http://localhost:4000/doc');
  await save(2024, 'http://localhost:4000/nada');
  expect(await getCars()).toEqual([kept]);
});
