import { renderHook } from '@testing-library/react-native';

import { useDidUpdate } from './useDidUpdate';

it('runs once a change, and not at first', async () => {
  const run = jest.fn();
  const { rerender } = await renderHook(({ plate }: { plate: string }) => useDidUpdate(() => run(plate), [plate]), {
    initialProps: { plate: 'ABC1D23' },
  });
  await rerender({ plate: 'ABC1D23' });
  expect(run).not.toHaveBeenCalled();

  await rerender({ plate: 'LIV1A00' });
  expect(run.mock.calls).toEqual([['LIV1A00']]);
});
