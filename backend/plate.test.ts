import { backend, fetchFromBackend } from '@test/backend';

import { makeToken } from './signedIn';

const save = async (body: { plate: string; renavam?: string }) => {
  const headers = { Authorization: `Bearer ${makeToken('ana')}` };
  const answer = await fetchFromBackend('/v2/save-plate', { method: 'POST', body: JSON.stringify(body), headers });
  return { status: answer.status, body: await answer.json() };
};

beforeEach(() => {
  backend.db.users = { '11911111111': { id: 'ana', phone: '11911111111', vehicleIds: [101], lastVehicleId: 101 } };
});

it.each([
  ['abc1d23', 200, 101],
  ['RNV3F03', 303, 101],
  ['LIM4F03', 403, 101],
  ['ZZZ9Z99', 404, 101],
])('answers to the plate %s with %d', async (plate, status, vehicleId) => {
  expect((await save({ plate })).status).toBe(status);
  expect(backend.db.users['11911111111']!.lastVehicleId).toBe(vehicleId);
});

it('takes a plate once its RENAVAM is given, and names the newer form of an older one', async () => {
  expect((await save({ plate: 'RNV3F03', renavam: '12345678901' })).status).toBe(200);
  expect(await save({ plate: 'ABC1323' })).toMatchObject({ status: 410, body: { data: { placa: 'ABC1D23' } } });
});
