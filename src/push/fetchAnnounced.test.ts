import { queryOptions, QueryObserver } from '@tanstack/react-query';
import { prepareReturn } from '@test/comeBack';
import { AppState } from 'react-native';

import { queryClient } from '@/api/queryClient';

import { fetchAnnounced } from './fetchAnnounced';

let state: string;
const fetchOrders = jest.fn(async () => state);
const query = queryOptions({ queryKey: ['orders'], queryFn: fetchOrders });
let stopShowing: () => void;

beforeEach(async () => {
  state = 'PENDENTE';
  await queryClient.fetchQuery(query);
  stopShowing = new QueryObserver(queryClient, query).subscribe(() => undefined);
  jest.useFakeTimers();
  fetchOrders.mockClear();
});

afterEach(() => {
  stopShowing();
  AppState.currentState = 'active';
  jest.useRealTimers();
});

it('asks for what was announced until it has come, after ever longer pauses', async () => {
  state = 'PAGO';
  const offline = new Error('sem conexão');
  fetchOrders.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
  const ended = jest.fn();
  void fetchAnnounced('orders').then(ended);
  await jest.advanceTimersByTimeAsync(9999);
  expect(fetchOrders).toHaveBeenCalledTimes(2);
  expect(queryClient.getQueryData(['orders'])).toBe('PENDENTE');
  expect(ended).not.toHaveBeenCalled();

  await jest.advanceTimersByTimeAsync(1);
  expect(queryClient.getQueryData(['orders'])).toBe('PAGO');
  expect(ended).toHaveBeenCalled();
});

it('finds what comes later than its message, but hides nothing for it, and looks neither for ever nor unseen', async () => {
  const ended = jest.fn();
  const leaveAndReturn = prepareReturn();
  void fetchAnnounced('orders').then(ended);
  await jest.advanceTimersByTimeAsync(1000);
  expect(ended).toHaveBeenCalled();
  state = 'PAGO';
  fetchOrders.mockRejectedValueOnce(new Error('sem conexão'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(queryClient.getQueryData(['orders'])).toBe('PENDENTE');

  AppState.currentState = 'background';
  await jest.advanceTimersByTimeAsync(600_000);
  expect(fetchOrders).toHaveBeenCalledTimes(2);
  AppState.currentState = 'active';
  await leaveAndReturn();
  await jest.advanceTimersByTimeAsync(0);
  expect(queryClient.getQueryData(['orders'])).toBe('PAGO');

  // The next answer brings nothing more.
  await jest.advanceTimersByTimeAsync(600_000);
  expect(fetchOrders).toHaveBeenCalledTimes(4);
});

it('doesn’t take the first answer of all for the news', async () => {
  stopShowing();
  queryClient.clear();
  void fetchAnnounced('orders');
  stopShowing = new QueryObserver(queryClient, query).subscribe(() => undefined);
  await jest.advanceTimersByTimeAsync(5000);
  state = 'PAGO';
  await jest.advanceTimersByTimeAsync(5000);
  expect(queryClient.getQueryData(['orders'])).toBe('PAGO');
});
