import { backend } from '@test/backend';
import { expectErrors } from '@test/errors';
import { File } from 'expo-file-system';

import { getCars, setCars } from '@/api/auth/cars';
import { asyncStore } from '@/platform/asyncStore';
import { readPdf } from '@/platform/pdf/readPdf';
import { forgetUserData } from '@/platform/personState';

import { findKeptCrlv, forgetKeptCrlv, saveCrlvToStorage } from './saveCrlvToStorage';

expectErrors(/Erro ao guardar o documento do veículo/);

const END = ' startxref 0';
const pdfOf = (text: string, end = END) => `data:application/pdf;base64,${btoa(`%PDF-${text}${end}`)}`;
const kept = { plate: 'ABC1D23', year: 2023, status: 'UP_TO_DATE', model: 'UNO', uri: pdfOf('2023') };
const other = { ...kept, plate: 'LIV1A00', uri: pdfOf('outro') };
const crlvOf = (year: number, status: 'UP_TO_DATE' | 'HAS_OVERDUE' = 'UP_TO_DATE') => ({
  plate: 'ABC1D23',
  year,
  status,
});
const save = (crlv: ReturnType<typeof crlvOf>, crlvUri = pdfOf('novo')) =>
  saveCrlvToStorage({ crlv, crlvUri, model: '-' });

/** The stored documents, each with the text of its file. */
const readCars = async () =>
  Promise.all((await getCars()).map(async ({ uri, ...car }) => Object.assign(car, { pdf: await textOf(uri) })));
const textOf = async (uri: string) => String.fromCharCode(...(await readPdf(uri))).slice(5, -END.length);

const former = { plate: 'ABC1D23', year: 2023, status: 'UP_TO_DATE', model: 'UNO', pdf: '2023' };
const outro = { ...former, plate: 'LIV1A00', pdf: 'outro' };

it.each([
  ['a newer year in the place of the former', crlvOf(2024), [outro, { ...former, year: 2024, pdf: 'novo' }]],
  ['an older year behind the newer', crlvOf(2022), [outro, former, { ...former, year: 2022, pdf: 'novo', model: '-' }]],
  [
    'the same year with its new status',
    crlvOf(2023, 'HAS_OVERDUE'),
    [outro, { ...former, status: 'HAS_OVERDUE', pdf: 'novo' }],
  ],
  ['what has been issued anew', crlvOf(2023), [outro, { ...former, pdf: 'novo' }]],
])('keeps %s', async (_, crlv, expected) => {
  await setCars([other, kept]);
  await save(crlv);
  expect(await readCars()).toEqual(expected);
});

it('keeps two that arrive together, and large ones outside the small store', async () => {
  await Promise.all([
    save(crlvOf(2024)),
    saveCrlvToStorage({ crlv: { ...crlvOf(2024), plate: 'LIV1A00' }, crlvUri: pdfOf('x'), model: 'GOL' }),
  ]);
  expect(await getCars()).toHaveLength(2);
  expect(await asyncStore.get('USER_CARS')).not.toContain('base64');
});

it.each([
  [
    'can’t be read',
    () =>
      jest
        .spyOn(asyncStore, 'get')
        .mockRejectedValueOnce(new Error('Row too big'))
        .mockRejectedValueOnce(new Error('Row too big')),
  ],
  ['is none', () => asyncStore.set('USER_CARS', '{"plate":')],
  ['names no document', () => asyncStore.set('USER_CARS', '[null,{"plate":"ABC1D23","year":2024}]')],
])('begins a new list where the former %s', async (_, prepare) => {
  await setCars([kept]);
  await prepare();
  await save(crlvOf(2024));
  expect(await readCars()).toMatchObject([{ year: 2024, pdf: 'novo' }]);
});

it('keeps what it has where the download brings no document, or the list can’t be written', async () => {
  await setCars([kept]);
  backend.faults.push({ method: 'GET', path: '/doc', status: 200, body: { erro: 'fora do ar' }, times: 1 });
  await save(crlvOf(2024), 'http://localhost:4000/doc');
  await save(crlvOf(2024), 'http://localhost:4000/nada');
  await save(crlvOf(2024), pdfOf('metade', ''));
  jest.spyOn(asyncStore, 'set').mockRejectedValueOnce(new Error('cheio'));
  await save(crlvOf(2024));
  expect(await readCars()).toEqual([former]);
});

it.each([
  ['no room for a new one', () => Promise.reject(new Error('cheio'))],
  ['room for the beginning of a new one', async (file: File) => file.writeSync('%PDF')],
])('keeps a document’s former edition where the phone has %s', async (_, write) => {
  await save(crlvOf(2024), pdfOf('antigo'));
  jest.spyOn(File.prototype, 'write').mockImplementationOnce(async function (this: File) {
    await write(this);
  });
  await save(crlvOf(2024));
  expect(await readCars()).toMatchObject([{ year: 2024, pdf: 'antigo' }]);
});

it.each([
  ['was deleted', () => forgetKeptCrlv(crlvOf(2024))],
  ['is of somebody who has left', forgetUserData],
])('leaves out what arrives after it %s', async (_, end) => {
  const path = '/cdn/docs/termos-de-uso.pdf';
  const file = backend.hold(path);
  const download = save(crlvOf(2024), `http://localhost:4000${path}`);
  await end();
  file.release();
  await download;
  expect(await getCars()).toEqual([]);

  await save(crlvOf(2024), `http://localhost:4000${path}`);
  expect(await getCars()).toHaveLength(1);
});

it('takes a deleted document off the device, and all of them when the person leaves', async () => {
  await save(crlvOf(2024));
  await save(crlvOf(2023));
  const { uri } = (await findKeptCrlv(crlvOf(2024)))!;
  await forgetKeptCrlv(crlvOf(2024));
  await expect(readPdf(uri)).rejects.toThrow();

  const last = (await findKeptCrlv(crlvOf(2023)))!;
  await forgetUserData();
  await expect(readPdf(last.uri)).rejects.toThrow();
});
