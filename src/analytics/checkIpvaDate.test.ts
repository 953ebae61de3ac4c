import { waitFor } from '@testing-library/react-native';

import { asyncStore } from '@/platform/asyncStore';

import { checkIpvaDate } from './checkIpvaDate';

it.each([
  ['SP', '"13/01/2023"'],
  ['BA', '""'],
])('has the day on which the IPVA of %s is due wait on the device, and nothing of who owes it', async (uf, day) => {
  const vehicle = { licensePlate: 'ABC1D23', uf, ownerDocument: '52998224725' };
  checkIpvaDate(vehicle);
  await waitFor(async () => expect(await asyncStore.get('ANALYTICS_CALLS')).toContain(`COTA_UNICA_2023",${day}]`));
  expect(await asyncStore.get('ANALYTICS_CALLS')).not.toMatch(/ABC1D23|52998224725/);
});
