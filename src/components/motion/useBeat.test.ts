import { act, renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { useBeat } from './useBeat';

it.each([
  ['beats', false, true],
  ['stands still for who asked for less motion', true, false],
])('%s', async (_, isReduced, isOn) => {
  jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(isReduced);
  jest.useFakeTimers();
  const { result } = await renderHook(() => useBeat(700));
  await act(() => jest.advanceTimersByTimeAsync(700));
  expect(result.current).toBe(isOn);
  jest.useRealTimers();
});
