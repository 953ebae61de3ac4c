import { backend } from '@test/backend';
import { signIn } from '@test/mount';

import { multiRefiClient } from './loans/simulationClient';
import { fetchOptions } from './options';

const given = [{ value: 1 }, { label: 2008, value: 2 }];
const left = [{ label: '2008', value: 2 }];

const LIST = '/refi-service/v1/partner/sim/professions';

it.each<[string, unknown, () => Promise<unknown>, unknown]>([
  [LIST, given, () => fetchOptions(LIST), left],
  [
    LIST,
    [
      { section: 'P', data: given },
      { section: 'Q', data: given.slice(0, 1) },
    ],
    () => fetchOptions(LIST),
    [{ section: 'P', data: left }],
  ],
  [
    '/refi-service/v1/molicar',
    { brand: 'Peugeot', versions: given },
    () => multiRefiClient.fetchMolicarVehicle(2020, '1'),
    { brand: 'Peugeot', versions: [{ label: '2008', value: '2' }] },
  ],
  [
    '/refi-service/v1/refi/creditas/models',
    { models: [{ modelVersion: 'Griffe' }, { model: 2008, modelVersion: 'Griffe' }] },
    () => multiRefiClient.fetchCreditasModels({ year: 2020, brand: 'Peugeot', ourModel: '2008' }),
    [{ model: '2008', modelVersion: 'Griffe' }],
  ],
])('takes a number for a name, and leaves out only what has none: %s', async (path, body, ask, options) => {
  await signIn({ plate: 'EMP1A29' });
  backend.faults.push({ method: 'GET', path, status: 200, body, times: 1 });
  expect(await ask()).toEqual(options);
});
