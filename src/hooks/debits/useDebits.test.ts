import { backend } from '@test/backend';
import { openHook, signIn } from '@test/mount';
import { act, waitFor } from '@testing-library/react-native';

import { renew } from '@/api/queryClient';

import { useDebits } from './useDebits';

it('keeps the debits when a later look at them fails, unless they are known to have changed', async () => {
  await signIn({ plate: 'MUL4T04' });
  const { result } = await openHook(useDebits);
  await waitFor(() => expect(result.current.data.debits).toHaveLength(4));
  backend.faults.push({ method: 'GET', path: '/v2/car/license-plate/*', status: 500, times: 2 });

  await act(() => result.current.refetch());
  expect(result.current).toMatchObject({ isError: false, isLoading: false, data: { debits: [{}, {}, {}, {}] } });

  await act(() => renew(['vehicleDebits']));
  await waitFor(() => expect(result.current).toMatchObject({ isError: true, data: { debits: [] } }));
});

const answerDebits = (fault: Partial<(typeof backend.faults)[number]>) =>
  backend.faults.push({ method: 'GET', path: '/v2/car/license-plate/*', status: 200, times: 1, ...fault });

it('heeds no answer to a first request that was overtaken', async () => {
  await signIn({ plate: 'MUL4T04' });
  const late = backend.hold('/v2/car/license-plate/*');
  const { result } = await openHook(useDebits);
  await waitFor(() => expect(backend.requests.some(({ path }) => path.includes('/debits/'))).toBe(true));
  backend.holds = [];
  await act(() => renew(['vehicleDebits']));
  await waitFor(() => expect(result.current.data.debits).toHaveLength(4));

  answerDebits({ body: { ...backend.db.debits.MUL4T04, debits_groups: [] } });
  late.release();
  await waitFor(() => expect(backend.faults[0]!.times).toBe(0));
  await act(async () => undefined);
  expect(result.current.data.debits).toHaveLength(4);
});

it.each([
  ['nothing', {}],
  ['no totals', { total_preview: undefined }],
  ['a group without its debits', { debits_groups: [{ type: 'DEBITS' }] }],
  ['a debit without its amount', { debits_groups: [{ type: 'DEBITS', debits: [{ id: 1 }] }] }],
])('fails on an answer with %s, and asks again', async (what, differences) => {
  await signIn({ plate: 'MUL4T04' });
  answerDebits({ body: what === 'nothing' ? {} : { ...backend.db.debits.MUL4T04, ...differences } });
  const { result } = await openHook(useDebits);
  await waitFor(() => expect(result.current).toMatchObject({ isError: true, isLoading: true, data: { debits: [] } }));

  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current).toMatchObject({ isError: false, data: { debits: [{}, {}, {}, {}] } }));
});
