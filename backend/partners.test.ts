import { backend, fetchFromBackend } from '@test/backend';

import { makeToken } from './signedIn';

const PHONE = '11911111111';

const call = async (method: string, path: string) => {
  const headers = { Authorization: `Bearer ${makeToken('ana')}` };
  return (await (await fetchFromBackend(path, { method, headers })).json()) as Record<string, unknown>;
};

/** Ana registers the vehicle with that plate. */
const register = (plate: string) => {
  const { id } = Object.values(backend.db.vehicles).find(({ licensePlate }) => licensePlate === plate)!;
  backend.db.users = { [PHONE]: { id: 'ana', phone: PHONE, vehicleIds: [id], lastVehicleId: id } };
};

it('leads a loan from the proposal to the money, step by step', async () => {
  register('EMP4D32');
  const loan = `/refi-service/v1/refi/phone/${PHONE}`;
  expect(await call('GET', loan)).toMatchObject({ partner: 'CREDITAS', status: 'PENDENTE', userPhone: PHONE });

  const walk: unknown[] = [];
  for (let step = 0; step < 7; step += 1) {
    // oxlint-disable-next-line no-await-in-loop -- one after another
    const { status } = await call('POST', `/_local/loans/${PHONE}/advance`);
    walk.push(status);
  }
  expect(walk.join(' ')).toBe(
    'CREDITO_APROVADO CREDITO_APROVADO DOCUMENTOS_ENVIADOS EM_ANDAMENTO EM_ANDAMENTO CONCLUIDO CONCLUIDO',
  );
  expect(await call('GET', loan)).toMatchObject({ approvedAmount: 30_000 });
  expect(await call('POST', `/_local/loans/${PHONE}/explode`)).toMatchObject({
    moves: expect.arrayContaining(['deny']),
  });
});

it('moves an insurance order, which only its owner sees', async () => {
  register('APO8H36');
  expect(await call('GET', `/vehicle-insurance-service/v2/insurance/phone/${PHONE}`)).toMatchObject([
    { id: 8361, status: 'CONCLUIDO' },
  ]);
  expect(await call('POST', '/_local/insurances/8361/offerOtherTerms')).toMatchObject({
    status: 'VISTORIA',
    pendency: 'SUHAI_RECUSA_REAVALIAVEL',
  });
  expect(await call('GET', '/vehicle-insurance-service/v2/insurance/phone/11922222222')).toEqual([]);
});
