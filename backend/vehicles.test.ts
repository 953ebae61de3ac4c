import { backend, fetchFromBackend } from '@test/backend';

import { createOrder, moveOrder } from './orders';
import { seed } from './seed/seed';
import { makeToken } from './signedIn';

const get = async (path: string) => {
  const answer = await fetchFromBackend(path, { headers: { Authorization: `Bearer ${makeToken('ana')}` } });
  return { status: answer.status, body: await answer.json() };
};

beforeEach(() => {
  const vehicleIds = Object.keys(backend.db.vehicles).map(Number);
  backend.db.users = { '11911111111': { id: 'ana', phone: '11911111111', vehicleIds } };
});
afterEach(() => jest.useRealTimers());

it.each([
  ['/v2/vehicle/license-plate/ABC1D23?shouldNotSearchBlocks=true', 200, { data: { id: 101, licensePlate: 'ABC1D23' } }],
  ['/v2/vehicle/license-plate/ABC1234/limited', 410, { data: { placa: 'ABC1C34', info_webza: { marca: 'FIAT' } } }],
  ['/v3/vehicle/license-plate/NUN2C12/lite', 200, { status: 'PROCESSING' }],
  [
    '/v4/vehicle/license-plate/EST4A15/lite',
    412,
    { error: { extra_args: { options: [{ value: 'SP' }, {}, {}, {}, {}] } } },
  ],
  ['/v4/vehicle/license-plate/EST4A15/lite?requestedUf=SP', 200, { status: 'SUCCESS', data: { vehicle: { id: 115 } } }],
  ['/get-vehicle/id/109', 500, {}],
  ['/v2/vehicle/id/104/restrictions', 200, { data: { blocks: [{ type: 'JUDICIAL' }] } }],
  [
    '/v3/vehicle/101/situation?debitsBatchId=5001',
    200,
    { vehicleSituation: 'LICENCIAMENTO', isCurrentLicenseExpired: true },
  ],
  ['/v3/vehicle/102/situation', 200, { vehicleSituation: 'EM DIA', color: 'GREEN' }],
  ['/vehicle-service-v2/v3/vehicle/check/owner/id/101?showOwner=true', 200, { ownerDocument: '52998224725' }],
  ['/v2/car/license-plate/ERR5D00/debits/group', 500, { error: { user_error: { title: 'Detran fora do ar' } } }],
  ['/v3/car/license-plate/LIV1A00/debits/group', 200, { hasDebitsInProcess: false, result: { debits_groups: [] } }],
  ['/v2/services/104', 200, [{ type: 'LICENCIAMENTO', status: 'NOT AVAILABLE' }, {}, {}, {}, {}, {}]],
  ['/get-fipe-models/license-plate/GOI8A19', 200, { fipeModelsAndCodes: [], vehicle: { vehicleType: 0 } }],
])('answers %s with %d', async (path, status, body) => {
  expect(await get(path)).toMatchObject({ status, body });
});

it('knows a vehicle, and its owner, once its papers were given', async () => {
  expect((await get('/v2/vehicle/license-plate/RNV3F03')).status).toBe(303);
  expect((await get('/vehicle/license-plate/RNV3F03/renavam/10123852738/cpf-cnpj/11144477735')).status).toBe(200);
  const { data } = (await get('/v2/vehicle/license-plate/RNV3F03')).body;
  expect(data).not.toHaveProperty('ownerCpf');
  expect((await get(`/vehicle-service-v2/v3/vehicle/check/owner/id/${data.id}`)).body.ownerDocument).toBe(
    '11144477735',
  );
});

it('counts no debit as overdue that has been paid and is in process', async () => {
  const situation = async () => (await get('/v3/vehicle/103/situation')).body.vehicleSituation;
  expect(await situation()).toBe('DEBITOS VENCIDOS');
  const { debits_groups } = backend.db.debits[backend.db.vehicles[103]!.licensePlate]!;
  for (const debit of debits_groups.flatMap(({ debits }) => debits)) debit.inProcess = true;
  expect(await situation()).toBe('EM DIA');
});

it('finds new fines in the national register once, and has them among the debits from then on', async () => {
  expect((await get('/v2/vehicle/120/situation/renainf')).body).toEqual({ existsRenainf: true });
  expect((await get('/v2/vehicle/120/situation/renainf')).body).toEqual({ existsRenainf: false });
  const { body } = await get('/v2/car/license-plate/NOV9R20/debits/group');
  expect(body).toMatchObject({ debit_batch_id: 6020, total_preview: { total: 33_028 } });
  expect((await get('/v2/car/debits/6020/forbidden-payment-methods')).body).toHaveLength(2);
});

it('issues a document once its order is concluded, shows it to who has the address, and forgets a deleted one', async () => {
  const documents = async () =>
    ((await get('/v2/me/ecrlvs')).body as { plate: string }[]).filter(({ plate }) => plate === 'LIV1A00');
  const year = backend.db.debits.LIV1A00!.last_license_paid_year;
  const order = { id: 1, vehicle_id: 102, license_plate: 'LIV1A00', main_service: 'ECRLV', status: 'EM_ANDAMENTO' };
  backend.db.orders.LIV1A00 = [order];
  expect(await documents()).toEqual([{ plate: 'LIV1A00', year, status: 'PROCESSING', model: 'GOL 1.6' }]);
  order.status = 'CONCLUIDO';
  expect(await documents()).toMatchObject([{ plate: 'LIV1A00', year, status: 'UP_TO_DATE' }]);

  const { url } = (await get(`/v2/me/LIV1A00/${year}/ecrlv`)).body;
  const file = await fetchFromBackend(url);
  expect(await file.text()).toMatch(/^%PDF.+LIV1A00/s);
  expect((await fetchFromBackend(url.replace('.pdf', 'x.pdf'))).status).toBe(404);

  const headers = { Authorization: `Bearer ${makeToken('ana')}` };
  await fetchFromBackend(`/me/LIV1A00/${year}/ecrlv`, { method: 'DELETE', headers });
  expect(await documents()).toEqual([]);
});

it.each(['2027-01-05', '2027-02-15', '2027-06-20', '2027-09-10', '2027-12-30'])(
  'on %s was last licensed for the year before the one that is due, and for that once it is paid',
  async (today) => {
    jest.useFakeTimers({ now: new Date(`${today}T12:00`), doNotFake: ['setTimeout', 'setImmediate', 'nextTick'] });
    backend.reset();
    const user = { id: 'ana', phone: '11911111111', vehicleIds: [101, 102] };
    backend.db.users = { [user.phone]: user };
    const licensed = async (id: number) => {
      const { lastLicensePaid, currentLicenseDueDateString } = (await get(`/v3/vehicle/${id}/situation`)).body;
      return [lastLicensePaid, Number(currentLicenseDueDateString.slice(-4))];
    };
    const [last, due] = await licensed(102);
    expect([last, new Date(due, 11, 31) > new Date()]).toEqual([due - 1, true]);

    const [, overdue] = await licensed(101);
    const items = [{ id: 1, description: 'Licenciamento', price: 16_022, service_type: 'LICENCIAMENTO' }];
    const purchase = { main_service: 'LICENCIAMENTO', payment_method: 'PIX', items } as const;
    const order = createOrder(backend, { user, vehicle: backend.db.vehicles[101] }, purchase);
    moveOrder(backend, order.id, 'conclude');
    expect(await licensed(101)).toEqual([overdue, overdue! + 1]);
  },
);

it('seeds debits that add up', () => {
  const { debits } = seed();
  const total = (plate: string) => debits[plate]!.total_preview.total;
  expect(['ABC1D23', 'LIV1A00', 'IPV5A16', 'PRC6C17'].map(total)).toEqual([115_502, 0, 233_208, 13_016]);
  expect(debits.DUZ2E14!.debits_groups.flatMap((group) => group.debits)).toHaveLength(200);
});
