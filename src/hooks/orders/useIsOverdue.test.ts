import { act, renderHook } from '@testing-library/react-native';

import { useIsOverdue } from './useIsOverdue';

const DAY = 86_400_000;

afterEach(() => jest.useRealTimers());

it.each([0, 2, 40])('says when a payment falls due in %i days, also while somebody looks', async (days) => {
  jest.useFakeTimers();
  const order = { payment_expiration_date: new Date(Date.now() + days * DAY + 1000).toISOString() };
  const { result } = await renderHook(() => useIsOverdue(order));
  await act(() => jest.advanceTimersByTimeAsync(days * DAY));
  expect(result.current).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(result.current).toBe(true);
});
