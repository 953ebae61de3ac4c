import { queryOptions, QueryObserver } from '@tanstack/react-query';
import { backend } from '@test/backend';
import { mount, signIn } from '@test/mount';
import { setRemoteValues } from '@test/remoteValues';
import { screen, waitFor } from '@testing-library/react-native';

import { loadingDebits } from '@/api/debits/debits';
import { queryClient } from '@/api/queryClient';
import { setDelayedMessageResponse } from '@/store/lateData/lateData';
import { store } from '@/store/store';

import { askAgainForDebits } from './askAgainForDebits';

const isDelayed = () => store.getState().lateData.delayedMessageResponses.debitsHasDelayedResponse;

afterEach(() => jest.useRealTimers());

it('finds the debits that were announced before anybody listened', async () => {
  await setRemoteValues({ async_debits: true, remote_config: { is_debits_async_fetch_on: true } });
  backend.db.lateDebits.LIV1A00 = { seconds: 0, isAnnounced: true };
  const stream = backend.hold('/push');
  await signIn({ plate: 'LIV1A00' });
  const { unmount } = await mount('TabOutlet');
  await waitFor(() => expect(backend.messages).toHaveLength(1));
  expect(await screen.findByLabelText('Carregando seus débitos')).toBeOnTheScreen();
  stream.release();
  expect(await screen.findByText('Nenhuma multa nem imposto pra pagar!')).toBeOnTheScreen();
  await unmount();
});

it.each([
  [undefined, 40_000],
  ['logo', 40_000],
  [5000, 40_000],
  ['5001', 5001],
])('fetches late debits every so often until they are there: %s gives %i ms', async (wanted, interval) => {
  await setRemoteValues({ remote_config: { async_pooling_interval_in_millis: wanted } });
  const fetchDebits = jest.fn(() => loadingDebits);
  const query = queryOptions({ queryKey: ['vehicleDebits', 101], queryFn: fetchDebits });
  await queryClient.fetchQuery(query);
  const stopShowing = new QueryObserver(queryClient, query).subscribe(() => undefined);
  jest.useFakeTimers();

  askAgainForDebits();
  await jest.advanceTimersByTimeAsync(interval - 1);
  expect(fetchDebits).toHaveBeenCalledTimes(1);
  expect(isDelayed()).toBe(false);

  await jest.advanceTimersByTimeAsync(interval + 1);
  expect(fetchDebits).toHaveBeenCalledTimes(3);
  expect(isDelayed()).toBe(true);

  queryClient.setQueryData(query.queryKey, { ...loadingDebits, isLoadingDebits: false });
  store.dispatch(setDelayedMessageResponse({ debitsHasDelayedResponse: false }));
  await jest.advanceTimersByTimeAsync(2 * interval);
  expect(fetchDebits).toHaveBeenCalledTimes(3);
  stopShowing();
});
